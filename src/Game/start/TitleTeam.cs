using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>
/// Stands on the title's camera: at the height of a boot it goes round the player's own robots, in the last place that has its light back. All is dark but for one lamp.
/// When the player starts the game, the light comes on and the camera rises over their heads. It stays until then, from scene to scene.
/// </summary>
public sealed class TitleTeam : Component
{
    const float Low = 0.3f, Distance = 8.2f, Lens = 30;         // metres; degrees
    const float Swing = 24, RoundTrip = 46;                     // degrees to each side; seconds
    const float Daylight = 0;                                   // the hour for which a place was made

    const string Awaits = "await";
    const float Apart = 1.7f;                                   // seconds: no two move alike

    static readonly Vector3 Sight = new(0, 1.66f, 0);
    static readonly Viewpoint Above = new(new(0, 3.4f, 9), new(0, 1.65f, 0), 30);

    Node[] _team = [];
    float _size = 1;    // of the team
    Viewpoint _from;
    double _began;
    float? _rise;       // seconds that the way up takes

    static TitleTeam? Now => Node.Named("title_camera")?.Get<TitleTeam>();

    /// <summary>The light comes on, and for so many seconds the camera rises.</summary>
    public static void LightUp(float seconds) => Now?.Rise(seconds);

    /// <summary>With the next scene all this is gone.</summary>
    public static void Leave() => Now?.Node.Parent!.Survives = false;

    protected override void OnStart()
    {
        LastVisit last = LastVisit.Instance;
        new Node("place", Node.Parent).Add<Model>().Path = "arenas/" + CareerPlace.Of(Math.Max(last.LastLit, 0));
        _size = Trio.Size(last.Team);
        _team = [.. last.Team.Select((robot, i) => Trio.Stand(robot, i, Node.Parent!))];
        foreach ((int i, Node robot) in _team.Index())
            Film.Act(robot, Awaits, from: i * Apart);
        Material.Global.Values[Film.Hour] = new(LightHour.Lamp);
        _began = Clock.Real.Now;
        OnStep();
    }

    protected override void OnStep()
    {
        float time = Clock.Real.Since(_began);
        Film.Look(Node.Own<Camera>(), _rise is { } seconds ? Viewpoint.Mix(_from, Of(Above), Ease.InOut(MathF.Min(1, time / seconds))) : Round(time));
    }

    protected override void OnDestroy() => Material.Global.Values.Remove(Film.Hour);

    Viewpoint Of(Viewpoint usual) => usual with { Eye = usual.Eye * _size, Target = usual.Target * _size };

    Viewpoint Round(float time)
    {
        (float side, float front) = MathF.SinCos(float.DegreesToRadians(Swing) * MathF.Sin(time / RoundTrip * MathF.Tau - 1));
        return Of(new(new(side * Distance, Low, front * Distance), Sight, Lens));
    }

    void Rise(float seconds)
    {
        _from = Round(Clock.Real.Since(_began));
        _rise = seconds;
        _began = Clock.Real.Now;
        Material.Global.Values[Film.Hour] = new(Daylight);
        foreach ((int i, Node robot) in _team.Index())
            Film.Act(robot, Trio.Joy(i));
    }
}
