using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>Lets a robot of a cutscene walk to its place and turn to the audience there.</summary>
public sealed class Walk : Component
{
    public const string Ease = "ease";
    const string Steps = "walk";
    const float LegsPerSecond = 1.52f;                           // speed of the clip, in lengths of a leg
    const float LegOfHeight = 0.44f;                             // length of a leg as a share of the robot's height
    const float Turn = 2.6f;                                     // radians a second

    Vector3 _goal;
    float _pace;

    /// <param name="from">Where it starts. The robot is moved there at once.</param>
    public static void Begin(Node actor, Vector3 from, Vector3 to)
    {
        Walk walk = actor.GetOrAdd<Walk>();
        actor.Position = from;
        walk._goal = to;
        walk.Enabled = true;
        walk._pace = LegsPerSecond * LegOfHeight * Roster.Of(ContentFolder.Shipped)[actor.Name].Height;
        actor.LookAt(to);
        Film.Act(actor, Steps);
    }

    /// <summary>Ends the walk: the robot stands at its goal and faces the audience.</summary>
    public void Arrive()
    {
        Node.Position = _goal;
        Enabled = false;
        Node.LookAt(_goal + Vector3.UnitZ);
        Film.Act(Node, Ease);
    }

    protected override void OnStep()
    {
        Vector3 way = _goal - Node.Position;
        float step = _pace * Clock.Game.Step;
        if (way.Length() <= step)
        {
            Arrive();
            return;
        }
        Node.Position += Vector3.Normalize(way) * step;
        float now = MathF.Atan2(Node.Forward.X, Node.Forward.Z);
        float wanted = way.Length() < 0.5f ? 0 : MathF.Atan2(way.X, way.Z);          // on the last half metre it turns to the audience
        float most = Turn * Clock.Game.Step;
        float turn = Math.Clamp(MathF.IEEERemainder(wanted - now, MathF.Tau), -most, most);
        Node.LookAt(Node.Position + new Vector3(MathF.Sin(now + turn), 0, MathF.Cos(now + turn)));
    }
}
