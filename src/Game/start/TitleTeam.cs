using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>
/// The title's camera. It moves around the player's robots at the height of their boots, in the last arena that the player has won, by the light of one lamp.
/// When the player starts the game, the light comes on and the camera rises over their heads. Until then it survives changes of scene.
/// </summary>
public sealed class TitleTeam : Component
{
    const float Low = 0.3f, Distance = 8.2f, Lens = 30;         // metres; degrees
    const float Swing = 24, RoundTrip = 46;                     // degrees to each side; seconds
    const float Daylight = 0;                                   // the hour for which arenas are designed

    const string Awaits = "await";
    const float Apart = 1.7f;                                   // seconds by which the robots' clips are shifted, so that they do not move alike

    static readonly Vector3 Sight = new(0, 1.66f, 0);
    static readonly Viewpoint Above = new(new(0, 3.4f, 9), new(0, 1.65f, 0), 30);

    Node[] _team = [];
    float _size = 1;    // of the team
    Viewpoint _from;
    double _began;
    float? _rise;       // seconds that the way up takes

    static TitleTeam? Now => Node.Named("title_camera")?.Get<TitleTeam>();

    /// <summary>Switches the light on and lets the camera rise.</summary>
    /// <param name="seconds">How long the camera takes to rise.</param>
    public static void LightUp(float seconds) => Now?.Rise(seconds);

    /// <summary>Lets the title be destroyed with the next change of scene.</summary>
    public static void Leave() => Now?.Node.Parent!.Survives = false;

    protected override void OnStart()
    {
        PlayerGameData saved = Saved.Game;
        new Node("place", Node.Parent).Add<Model>().Path = "arenas/" + Arenas.Of(Math.Max(saved.LastWorksWon, 0));
        _size = Trio.Size(saved.m_PlayerRobotTeam);
        _team = [.. saved.m_PlayerRobotTeam.Select((robot, i) => Trio.Stand(robot, i, Node.Parent!))];
        foreach ((int i, Node robot) in _team.Index())
            Film.Act(robot, Awaits, from: i * Apart);
        Film.Hour = LightHour.Lamp;
        _began = Clock.Real.Now;
        OnStep();
    }

    protected override void OnStep()
    {
        float time = Clock.Real.Since(_began);
        Viewpoint view = OnCircle(time);
        if (_rise is { } seconds)
            view = Viewpoint.Mix(_from, Scaled(Above), Ease.InOut(MathF.Min(1, time / seconds)));
        Film.Look(Node.Own<Camera>(), view);
    }

    protected override void OnDestroy() => Film.Hour = null;

    Viewpoint Scaled(Viewpoint usual) => usual with { Eye = usual.Eye * _size, Target = usual.Target * _size };

    Viewpoint OnCircle(float time)
    {
        float angle = float.DegreesToRadians(Swing) * MathF.Sin(time / RoundTrip * MathF.Tau - 1);
        (float side, float front) = MathF.SinCos(angle);
        return Scaled(new(new(side * Distance, Low, front * Distance), Sight, Lens));
    }

    void Rise(float seconds)
    {
        _from = OnCircle(Clock.Real.Since(_began));
        _rise = seconds;
        _began = Clock.Real.Now;
        Film.Hour = Daylight;
        foreach ((int i, Node robot) in _team.Index())
            Film.Act(robot, Trio.Joy(i));
    }
}
