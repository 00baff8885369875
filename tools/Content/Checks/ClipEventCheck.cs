using Clankdown.Art;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Checks that clip events refer to existing sounds, effects and handlers, and to frames within their clips.</summary>
sealed class ClipEventCheck
{
    const float Rounding = 0.001f;
    const string OfBlow = "HitEffect";

    static readonly eRobotCardTypes[] Grades = [eRobotCardTypes.bronze, eRobotCardTypes.silver, eRobotCardTypes.gold];

    /// <summary>The handlers that play a sound, and how its name begins.</summary>
    static readonly Dictionary<string, Func<Row, string>> Voices = new()
    {
        ["PlaySoundByName"] = robot => robot["family"].ToLowerInvariant(),
        ["PlayRobotSpecificSound"] = robot => robot["id"],
    };

    readonly EffectBook _effects = EffectBook.Of(ContentFolder.Shipped);
    readonly Dictionary<string, Type?> _handlers = Handlers.OfClips(typeof(AnimationEvents)).Concat(Handlers.OfClips(typeof(ClipEvents))).ToDictionary();
    readonly ILookup<string, Move> _moves = Table.Rows("styles").Select(r => new Move(r)).ToLookup(m => m.Style);

    public void Find()
    {
        foreach (Row row in Table.Rows("clip_events"))
        {
            Row[] whose = [.. Table.Rows("roster").Where(robot => ClipEventTable.IsFor(robot["id"], robot["style"], row))];
            row.Enum("state", out eCharacterState state);
            if (whose is [])
                row.Wrong("who", row["who"], "is neither all, a style nor a robot");
            else if (state < eCharacterState.Stance && whose.Length < Table.Rows("roster").Count)
                row.Wrong("state", row["state"], $"is no move of its own for {row["who"]}: write all");
            else
                CheckFrame(row, state, whose);
            CheckHandler(row, whose);
        }
        CheckBlows();
        CheckShares();
    }

    static void CheckFrame(Row row, eCharacterState state, Row[] whose)
    {
        foreach (Row robot in whose)
        {
            string name = state < eCharacterState.Stance ? state.Word() : $"{robot["id"]}_{state.Word()}";
            Clip clip = RobotClip.Read(ContentFolder.Shipped, "robot@" + name);
            float frames = clip.Length * Movement.FramesPerSecond;
            if (ClipEventTable.FrameOf(row["frame"], clip) is { } frame && frame >= 0 && frame <= frames)
                continue;

            string markers = string.Concat(clip.Markers.Select(marker => $", {marker.Key} = {marker.Value}"));
            row.Wrong("frame", row["frame"], $"is not a frame of {name} (0 to {frames}{markers})");
            return;
        }
    }

    void CheckHandler(Row row, Row[] whose)
    {
        (string handler, string parameter) = (row["event"], row["parameter"]);
        if (!_handlers.TryGetValue(handler, out Type? argument))
            row.Wrong("event", handler, "cannot be called by a robot's clip");
        else if (Voices.TryGetValue(handler, out Func<Row, string>? voice))
        {
            IEnumerable<string> sounds = whose.Select(robot => $"X5_sfx_{voice(robot)}_{parameter}");
            if (sounds.FirstOrDefault(sound => !Cookbook.Shipped.Sounds.ContainsKey(sound)) is { } silent)
                row.Wrong("parameter", parameter, $"needs the sound {silent}, which does not exist");
        }
        else if (handler is nameof(ClipEvents.StartQTE) or nameof(ClipEvents.StartSpecialQTE))
        {
            if (!Table.Rows("qte").Any(asked => asked["key"] == parameter))
                row.Wrong("parameter", parameter, "is no quick-time event of qte.csv");
        }
        else if (argument == typeof(string))
        {
            CheckEffect(row, parameter);
        }
        else if (argument == null ? parameter != "" : !Numeral.TryRead(parameter, out _))
        {
            row.Wrong("parameter", parameter, $"cannot be used by {handler}");
        }
    }

    /// <summary>Checks that an effect exists, for each grade and promotion, and that its place does.</summary>
    void CheckEffect(Row row, string text)
    {
        string name = text.Split(' ')[0];
        var effects = from grade in Grades
                      from rank in Enumerable.Range(0, EffectBook.Ranks)
                      select name.Replace("GRADE", $"{grade}").Replace("RANK", $"{rank}");
        if (effects.FirstOrDefault(effect => !_effects.Has(effect)) is { } missing)
            row.Wrong("parameter", text, $"begins with {missing}, which is no effect in content/effects/names.txt");
        else if (!IsPlace(text[name.Length..].TrimStart()))
            row.Wrong("parameter", text, "does not end with a place, such as Head, rival Head or floor");
    }

    /// <summary>Checks that each blow has an effect and a sound.</summary>
    void CheckBlows()
    {
        HashSet<string> named = [.. Table.Rows("clip_events").Where(r => r["event"] == OfBlow).Select(r => r["who"] + r["state"])];
        foreach (Move move in _moves.SelectMany(style => style).Where(move => move.State.IsBlow() && !named.Contains(move.Style + move.State)))
            move.Wrong("state", "has neither effect nor sound: add a HitEffect to clip_events.csv");
    }

    /// <summary>Checks that the shares of a special's damage add up to 1.</summary>
    void CheckShares()
    {
        foreach (IGrouping<string, Row> special in Table.Rows("clip_events").Where(r => r["event"] == "SetDamageText").GroupBy(r => r["who"] + r["state"]))
            if (MathF.Abs(special.Sum(r => Numeral.Read(r["parameter"])) - 1) > Rounding)
                special.First().Wrong("parameter", special.First()["parameter"], "and the other shares of this special do not add up to 1");
    }

    static bool IsPlace(string text)
    {
        try
        {
            _ = Spot.Read(text);
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }
}
