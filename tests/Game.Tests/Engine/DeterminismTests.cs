/*
 * Checks that a run of the game depends on nothing but its seed and its input. State breeds twelve
 * beetles in a garden, feeds the app 10,000 steps of pointer input and writes down where the
 * beetles ended; the test compares the texts of such runs. The beetles draw on the random source
 * of the current app, so State creates the app before it breeds them.
 */
using System.Numerics;
using System.Text;

namespace Clankdown.Tests;

public sealed class DeterminismTests
{
    /// <summary>Wanders by chance, waits, plays clips, breeds and dies, and runs where it is dragged.</summary>
    sealed class Beetle : Component, IGestures
    {
        const float Reach = 5;

        static Random Random => App.Current.Random;

        protected override void OnStart() => After(Random.Unit() * 2, Turn);

        void Turn()
        {
            Node.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Random.Unit() * MathF.Tau);
            Node.Own<ClipPlayer>().Play(Random.Next(2) == 0 ? "walk" : "rest", fade: 0.2f);
            After(Random.Unit() * 2, Turn);
        }

        protected override void OnLateStep()
        {
            Vector3 way = Vector3.Transform(Node.Own<ClipPlayer>().RootStep, Node.Rotation);
            if (!Space.Stops(Node, way, 0.2f, "Beetles"))
                Node.Position += way;
            // A beetle that strays too far is replaced by one newcomer in the same garden, which
            // keeps the number at twelve.
            if (Node.Position.Length() > Reach)
            {
                Breed(Node.Parent!);
                Node.Destroy();
            }
        }

        public void OnDrag(Drag drag) => Node.Position += new Vector3(drag.Move.X, 0, drag.Move.Y) / 500;

        public static void Breed(Node parent)
        {
            Node node = new("beetle", parent) { Position = new(2 * Random.Unit() - 1, 0, 2 * Random.Unit() - 1), Layer = "Beetles" };
            ClipPlayer player = node.Add<ClipPlayer>();
            player.Pelvis = new Node("Robot", node);
            player.Add(new Pace("walk", 1.5f));
            player.Add(new Pace("rest", 0));
            node.Add<Capsule>().Radius = 0.2f;
            node.Add<Beetle>();
        }
    }

    sealed class Pace : Clip
    {
        readonly float _speed;

        public Pace(string name, float speed) : base(name, 0.7f) => (_speed, Loops) = (speed, true);

        /// <summary>
        /// The root moves along Z with time: "walk" covers 0.7 * 1.5 = 1.05 in one loop, while
        /// "rest" stays at the origin.
        /// </summary>
        protected override Pose At(float time) => new(new(0, 0, time * _speed), Quaternion.Identity, Vector3.One);
    }

    static string State(int seed)
    {
        using App app = new(new HeadlessHost(), seed);
        Node garden = new("garden");
        for (int i = 0; i < 12; i++)
            Beetle.Breed(garden);
        // The pointer has a fixed seed of its own, so two runs can differ by the app's seed alone.
        Random hands = new(1);
        // The division comes first: the button is down in steps 0 to 39, up in 40 to 119 and down
        // again from 120.
        for (int i = 0; i < 10_000; i++)
            app.Step(new(new(hands.Next(-300, 300), hands.Next(-300, 300)), Left: i / 40 % 3 == 0));
        StringBuilder state = new();
        foreach (Node beetle in garden.Children)
            state.AppendLine($"{beetle.Position} {beetle.Rotation} {beetle.Own<ClipPlayer>().Current?.Time}");
        return state.ToString();
    }

    [Fact]
    public void One_seed_and_one_list_of_hands_give_one_state_after_10_000_steps()
    {
        string state = State(7);
        Assert.Equal(state, State(7));
        Assert.NotEqual(state, State(8));
    }
}
