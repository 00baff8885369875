using Clankdown.Art;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Checks that clip events refer to existing sounds, effects and handlers, and to frames within their clips.</summary>
sealed class ClipEventCheck(DesignTables tables, ContentFolder content)
{
    const float Rounding = 0.001f;
    const string Trigger = "Trigger";

    static readonly eRobotCardTypes[] Grades = [eRobotCardTypes.bronze, eRobotCardTypes.silver, eRobotCardTypes.gold];

    /// <summary>The handlers that play a sound, and how its name begins.</summary>
    static readonly Dictionary<string, Func<Row, string>> Voices = new()
    {
        ["PlaySoundByName"] = robot => robot["family"].ToLowerInvariant(),
        ["PlayRobotSpecificSound"] = robot => robot["id"],
    };

    /// <summary>The possible parameters of some handlers. All others show an effect at a part of the body.</summary>
    readonly Dictionary<string, Func<string, bool>> _texts = new()
    {
        ["GetupRobot"] = IsNothing,
        ["StartQTE"] = text => IsMoment(text, tables),
        ["StartSpecialQTE"] = text => IsMoment(text, tables),
    };

    readonly EffectBook _effects = EffectBook.Of(content);
    readonly Dictionary<string, Type?> _handlers = Handlers.OfClips(typeof(AnimationEvents)).Concat(Handlers.OfClips(typeof(ClipEvents))).ToDictionary();
    readonly ILookup<string, Move> _moves = tables["styles"].Select(r => new Move(r)).ToLookup(m => m.Style);

    public void Find()
    {
        Dictionary<string, Row> robots = tables["roster"].ToDictionary(r => r["id"]);
        foreach (Row row in tables["clip_events"])
        {
            string who = row["who"], style = robots.TryGetValue(who, out Row? robot) ? robot["style"] : who;
            Move[] moves = [.. _moves.Where(s => s.Key == style || who == ClipEventFiles.Everybody && s.Key != ClipEventFiles.Common)
                .SelectMany(s => s).Where(m => m.State.ToString() == row["state"])];
            if (moves is [])
                row.Wrong("who", who, $"is not a robot or style with a clip for {row["state"]}");
            foreach (Move move in moves)
            {
                SpecialBlows special = new(robot?["id"] ?? robots.Keys.First(), move.State);
                int frame = ClipEventFiles.Frame(row["frame"], ClipEventFiles.FramesOf(move.Hit, special));
                if (frame < 0 || frame > move.Length)
                    row.Wrong("frame", row["frame"], $"lies outside the clip of {move.Style}, which has {move.Length} frames");
            }
            Row[] whose = [.. robots.Values.Where(r => who is ClipEventFiles.Everybody or ClipEventFiles.Common || r == robot || r["style"] == who)];
            foreach (string handler in whose.Select(r => ClipEventFiles.Named(row["event"], r)).Distinct())
                CheckHandler(row, handler, ClipEventFiles.Timed(row["parameter"], _ => 0), whose);
        }
        CheckBlows();
        CheckShares();
    }

    void CheckHandler(Row row, string handler, string parameter, Row[] whose)
    {
        if (!_handlers.TryGetValue(handler, out Type? argument))
            row.Wrong("event", handler, "cannot be called by a robot's clip");
        else if (Voices.TryGetValue(handler, out Func<Row, string>? voice))
        {
            IEnumerable<string> sounds = whose.Select(robot => $"X5_sfx_{voice(robot)}_{parameter}");
            if (sounds.FirstOrDefault(sound => !Cookbook.Shipped.Sounds.ContainsKey(sound)) is { } silent)
                row.Wrong("parameter", parameter, $"needs the sound {silent}, which does not exist");
        }
        else if (argument != typeof(string) || _texts.ContainsKey(handler))
        {
            bool fits = argument == null ? IsNothing(parameter) : argument == typeof(float) ? IsNumber(parameter) : _texts[handler](parameter);
            if (!fits)
                row.Wrong("parameter", row["parameter"], $"cannot be used by {handler}");
        }
        else if (EffectsOf(handler).FirstOrDefault(effect => !_effects.Has(effect)) is { } missing)
            row.Wrong("event", handler, $"shows {missing}, which does not exist");
        else if (!IsMember<SparkingPartReactant>(parameter))
            row.Wrong("parameter", parameter, "is not a part of the body");
    }

    /// <summary>Checks that each blow has an effect and a sound.</summary>
    void CheckBlows()
    {
        HashSet<string> named = [.. tables["clip_events"].Where(r => r["event"].StartsWith(Trigger, StringComparison.Ordinal)).Select(r => r["who"] + r["state"])];
        foreach (Move move in _moves.SelectMany(style => style).Where(move => move.State.IsBlow() && !named.Contains(move.Style + move.State)))
            move.Wrong("state", "has neither effect nor sound: add a Trigger…Attack to clip_events.csv");
    }

    /// <summary>Checks that the shares of a special's damage add up to 1.</summary>
    void CheckShares()
    {
        foreach (IGrouping<string, Row> special in tables["clip_events"].Where(r => r["event"] == "SetDamageText").GroupBy(r => r["who"] + r["state"]))
            if (MathF.Abs(special.Sum(r => Numeral.Read(r["parameter"])) - 1) > Rounding)
                special.First().Wrong("parameter", special.First()["parameter"], "and the other shares of this special do not add up to 1");
    }

    /// <summary>All effects that a handler may show: blows have one for each grade and promotion, guards one for each side.</summary>
    static IEnumerable<string> EffectsOf(string handler)
    {
        string effect = AnimationEvents.EffectOf(handler.Replace(Trigger, "", StringComparison.Ordinal));
        if (handler.StartsWith(Trigger, StringComparison.Ordinal) || handler.EndsWith("Attack1", StringComparison.Ordinal))
            return from grade in Grades from rank in Enumerable.Range(0, EffectBook.Ranks) select $"{effect}_{grade}_{rank}";

        return handler.StartsWith("BlockEffect", StringComparison.Ordinal) ? [effect, effect + "_flip"] : [effect];
    }

    static bool IsNothing(string text) => text == "";

    static bool IsNumber(string text) => Numeral.TryRead(text, out _);

    static bool IsMember<T>(string text) where T : struct, Enum => Enum.GetNames<T>().Contains(text);

    static bool IsMoment(string text, DesignTables tables) =>
        text.Split('_') is [var from, var to, var seconds, var key] && int.TryParse(from, out int first) && int.TryParse(to, out int last) && first < last
        && IsNumber(seconds) && tables["qte"].Any(r => r["key"] == key);
}
