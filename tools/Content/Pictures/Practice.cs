using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Plays a clip as in a fight: from the right pose, at fighting distance, and with a rival who strikes or is hit.</summary>
sealed class Practice
{
    static readonly Dictionary<string, string> Before = new()
    {
        ["getupback"] = "fallbackreaction",
        ["corpseback"] = "fallbackreaction",
        ["getoutback"] = "fallbackreaction",
        ["getupchest"] = "fallchestreaction",
        ["corpsechest"] = "fallchestreaction",
        ["getoutchest"] = "fallchestreaction",
        ["upperblockreaction"] = "upperblock",
        ["ease"] = "ease",                  // films cut to this clip, so it begins in its own pose
        ["walk"] = "ease",
        ["await"] = "await",
    };

    readonly Bout _bout;

    /// <param name="distance">0: the usual distance of two robots; 1: the farthest from which the blow lands.</param>
    /// <param name="others">In a special, the moves of the other robot.</param>
    public Practice(Robot robot, Robot rival, Moves moves, string name, float distance = 0, Moves? others = null)
    {
        Movement = moves[name];
        Movement? blow = moves.Names.Select(n => moves[n]).FirstOrDefault(m => m.Data?.Reaction == name && m.Strikes.Count > 0);
        Movement scene = blow ?? Movement;
        WithRival = blow != null || Movement.Strikes.Count > 0;
        float near = Bout.RestDistance(robot, rival), far = MathF.Max(near, scene.Data?.HitDistance ?? 0);
        float apart = near + (far - near) * distance;
        Moves victims = scene.Staged ? others ?? moves : moves;
        if (scene.Staged)
            apart = scene.Data!.HitDistance;
        if (blow != null)               // the clip is a reaction: the rival strikes this blow
        {
            _bout = new Bout(rival, moves, robot, victims, apart);
            (Me, Rival) = (_bout.Fighters[1], _bout.Fighters[0]);
            _bout.Attack(0, blow.Name);
            while (Me.Movement != Movement)
                Step();
            return;
        }
        _bout = new Bout(robot, moves, rival, victims, apart);
        (Me, Rival) = (_bout.Fighters[0], _bout.Fighters[1]);
        if (Before.TryGetValue(name, out string? first))
        {
            _bout.Play(0, first);
            while (Me.Frame < Me.Movement.Length - 1)
                Step();
        }
        _bout.Attack(0, name);
        Step();
    }

    public Fighter Me { get; }
    public Fighter Rival { get; }
    public Movement Movement { get; }
    public bool WithRival { get; }

    public bool Running => Me.Movement == Movement && Me.Frame < Movement.Length - 0.01f;

    public void Step() => _bout.Step(1 / 60f);
}
