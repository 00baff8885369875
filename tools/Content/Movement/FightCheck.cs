using System.Globalization;
using System.Numerics;
using Clankdown.Art;
using Clankdown.Bot;
using Clankdown.Desktop.Picture;

namespace Clankdown.Tools;

/// <summary>Plays fights, and finds robots that jump from one frame to the next or stand inside each other.</summary>
sealed class FightCheck(string fight)
{
    const float Leaps = 0.5f;                           // metres in one frame
    const float Deepest = 0.2f, Head = 0.1f;            // metres that a body, or a head alone, may be inside the other robot
    const float Pierces = 0.05f;                        // metres that an arm or weapon may be inside a body, while a robot enters the ring
    const float Dents = 0.4f;                           // the same for a shield or an idle weapon, as a share of the way to the middle of a part
    const int Fights = 3, Team = 3, FirstSeed = 1;
    const int Graze = 9;                                // frames: a shorter contact is not visible

    readonly SceneParts _scene = new();
    readonly Troupe _troupe = new(Cast.Folder, new LruCache<Robot>(2 * Team, Cast.Dummy, _ => { }), new FightEffects(Cast.Effects));
    readonly Dictionary<Fighter, (Vector3 Hips, Movement Movement)> _last = [];
    readonly Dictionary<Fighter, int> _touching = [];   // for how many frames
    readonly Dictionary<Fighter, int> _piercing = [];   // the same for what it carries
    readonly Dictionary<string, string> _faults = [];

    int _cuts;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "from");
        int count = args.Word(0) is { } wanted ? (int)Numeral.Read(wanted) : Fights;
        return [.. Enumerable.Range((int)args.Number("from", FirstSeed), count).AsParallel().AsOrdered().SelectMany(Play)];
    }

    /// <summary>The fight with this number, and who plays it.</summary>
    public static (TrialFight Fight, FightBot Bot) Draw(int number)
    {
        string[] robots = [.. Cast.All];
        new Random(number).Shuffle(robots);
        return (new() { Players = robots[..Team], Opponents = robots[Team..(2 * Team)], Tier = 5 }, new(Skill.Practised, number));
    }

    static IEnumerable<string> Play(int number)
    {
        var check = new FightCheck($"fight {number}");
        var (fight, bot) = Draw(number);
        Duel duel = Duel.Fight(fight, bot, number, check.Watch);
        return check._faults.Values.Concat(duel.Errors);
    }

    void Watch()
    {
        _scene.Read(App.Current.Top);
        _troupe.Follow(_scene, 1 / 60f);
        while (!_troupe.IsComplete)                     // in a real fight they are loaded by now
        {
            Thread.Sleep(1);
            _troupe.Follow(_scene, 0);
        }
        if (GameCamera.InScene?.Cuts is { } cuts && cuts != _cuts)
            _last.Clear();                              // a robot may change its place at a cut
        _cuts = GameCamera.InScene?.Cuts ?? 0;
        foreach (Fighter gone in _last.Keys.Except(_troupe.Fighters).ToArray())
            _last.Remove(gone);
        foreach (Fighter fighter in _troupe.Fighters)
            Measure(fighter);
    }

    /// <summary>Whether the clip begins without a cut, unlike specials, entrances and victories.</summary>
    static bool IsFree(Fighter fighter) => fighter.Movement.Name is not ("getin" or "win" or "intro") && !fighter.Movement.IsScene;

    /// <summary>Whether one of two jumps into the ring, and the other one does not go for it.</summary>
    static bool IsComingIn(Fighter one, Fighter other) =>
        one.Movement.IsEntrance && IsCalm(other) || other.Movement.IsEntrance && IsCalm(one);

    static bool IsCalm(Fighter fighter) => IsFree(fighter) && fighter.Movement.Strikes.Count == 0;

    void Measure(Fighter fighter)
    {
        Vector3 hips = fighter.Joint(Rig.Pelvis);
        if (IsFree(fighter) && _last.TryGetValue(fighter, out var last) && Vector3.Distance(hips, last.Hips) > Leaps)
            Report(fighter, "jumps", $"jumps from {last.Movement.Name} to {fighter.Movement.Name}");
        _last[fighter] = (hips, fighter.Movement);
        if (fighter.Rival is { } rival)
            MeasureContact(fighter, rival);
    }

    void MeasureContact(Fighter fighter, Fighter rival)
    {
        string clips = $"({fighter.Movement.Name}, {rival.Movement.Name})";
        bool areFree = IsFree(fighter) && IsFree(rival);
        bool isInside = areFree && (fighter.Body.Overlap(rival.Body) > Deepest || fighter.Body.HeadIn(rival.Body) > Head);
        if (Lasts(_touching, fighter, isInside))
            Report(fighter, "stands", $"stands in {rival.Robot.Name} {clips}");

        bool strikes = fighter.Movement.Strikes.Count > 0;
        bool isGearInside = areFree && fighter.Body.GearInTrunk(rival.Body, withBlade: !strikes) > Dents;
        string gear = fighter.Robot.Shield != null ? "shield" : "blade";
        if (Lasts(_piercing, fighter, isGearInside))
            Report(fighter, "gear" + fighter.Movement.Name, $"has its {gear} in {rival.Robot.Name} {clips}");

        if (IsComingIn(fighter, rival) && fighter.Body.ArmsInTrunk(rival.Body) > Pierces)
            Report(fighter, "pierces", $"has an arm or a weapon in {rival.Robot.Name} {clips}");
    }

    /// <summary>Counts the frames of a contact. Returns whether it is long enough to be visible.</summary>
    static bool Lasts(Dictionary<Fighter, int> frames, Fighter fighter, bool isNow)
    {
        frames[fighter] = isNow ? frames.GetValueOrDefault(fighter) + 1 : 0;
        return frames[fighter] > Graze;
    }

    void Report(Fighter fighter, string kind, string what) =>
        _faults.TryAdd(fighter.Robot.Name + kind, string.Create(CultureInfo.InvariantCulture, $"{fight}, second {Clock.Real.Now:0.0}: {fighter.Robot.Name} {what}"));
}
