using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Stands on the title's camera: before it come the player's own robots, in the last place that has its light back.
/// The drawn city stays until they are there.
/// </summary>
public sealed class TitleTeam : Component
{
    static readonly Vector3[] Places = [new(0, 0, 0.6f), new(-2.15f, 0, -0.1f), new(2.15f, 0, -0.1f)];

    /// <summary>How far beside the camera they look: their stance is made for a rival, its open side is the front.</summary>
    static readonly Vector3 Beside = new(4, 0, 0);

    /// <summary>Above their heads, so that they stand below the title.</summary>
    static readonly Vector3 Sight = new(0, 1.72f, 0);

    protected override void OnStart()
    {
        Node.LookAt(Sight);
        LastVisit last = LastVisit.Instance;
        new Node("place", Node.Parent).Add<Model>().Path = "arenas/" + CareerPlace.Of(Math.Max(last.LastLit, 0));
        foreach ((int i, eRobotCardName robot) in last.Team.Index())
        {
            Node node = new($"{robot}", Node.Parent) { Position = Places[i] };
            node.LookAt(Node.World with { Y = 0 } + (Places[i].X > 0 ? -Beside : Beside));
            node.Add<Model>().Path = $"{robot}";
        }
    }
}
