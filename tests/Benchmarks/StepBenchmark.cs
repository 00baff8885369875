using System.Numerics;
using BenchmarkDotNet.Attributes;
using Clankdown.Engine;

namespace Clankdown.Benchmarks;

/// <summary>One step of a scene as large as a fight's: 2,000 nodes, six of them robots that play clips, a tenth of all with work of their own.</summary>
[InProcess]
[MemoryDiagnoser]
public class StepBenchmark
{
    const int Nodes = 2000;
    const int Robots = 6;
    const int Bones = 30;

    App _app = null!;

    [GlobalSetup]
    public void Build()
    {
        _app = new App(new HeadlessHost());
        for (int i = 0; i < Robots; i++)
            BuildRobot(i);
        Node group = new("widgets");
        for (int i = Robots * (Bones + 1); i < Nodes; i++)
        {
            if (i % 20 == 0)
                group = new Node("group", group.Parent);
            Node widget = new("widget", group);
            widget.Add<Label>().Text = "100";
            if (i % 10 == 0)
                widget.Add<Mover>();
        }
        for (int i = 0; i < 60; i++)
            _app.Step();
    }

    [Benchmark]
    public void Step() => _app.Step();

    [GlobalCleanup]
    public void End() => _app.Dispose();

    static void BuildRobot(int number)
    {
        Node robot = new($"robot{number}") { Position = new(number, 0, 0), Layer = "CharacterCapsule" }, bone = robot;
        for (int i = 0; i < Bones; i++)
            bone = new Node(i == 0 ? "Robot" : $"bone{i}", i % 10 == 0 ? robot : bone);
        robot.Add<Capsule>().Radius = 0.5f;
        ClipPlayer player = robot.Add<ClipPlayer>();
        player.Pelvis = robot.Children[0];
        player.Add(new Sway { Loops = true });
        player.Play("stance");
        robot.Add<Walker>();
    }

    sealed class Sway() : Clip("stance", 1)
    {
        protected override Pose At(float time) => new(new(MathF.Sin(time * MathF.Tau), 1, 0), Quaternion.Identity, Vector3.One);
    }

    /// <summary>Does what a robot does in each step: looks for the way, goes it, turns to the rival.</summary>
    sealed class Walker : Component
    {
        protected override void OnLateStep()
        {
            Vector3 way = Node.Own<ClipPlayer>().RootStep;
            if (!Space.Stops(Node, way, 0.5f, "CharacterCapsule"))
                Node.World += way;
            Node.LookAt(Vector3.Zero);
        }
    }

    sealed class Mover : Component
    {
        protected override void OnStep() => Node.Position += new Vector3(Clock.Game.Step, 0, 0);
    }
}
