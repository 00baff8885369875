using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// Parses an emitter: SHAPE [COUNT] option value ... The strength, colours and grade are known by then,
/// so the result is plain numbers.
/// </summary>
sealed class EmitterReader
{
    const int MostAtOnce = 1000;

    internal static readonly HashSet<string> Options =
    [
        "only", "above", "wait", "over", "steady", "life", "at", "around", "circle", "floor", "held", "loose", "home",
        "speed", "spread", "up", "weight", "drag", "bounce", "whirl", "facing", "along", "across", "flat",
        "size", "long", "sag", "turn", "spin", "behind", "colour", "bright", "alpha", "worn", "solid", "lit",
    ];
    static readonly QuadKind[] Splinters = [QuadKind.Shard, QuadKind.Nut, QuadKind.Sheet, QuadKind.Coin, QuadKind.Petal, QuadKind.Disc, QuadKind.Ball];

    readonly Dictionary<string, List<string>> _values = new() { [""] = [] };
    readonly Dose _dose;
    readonly Palette _palette;

    EmitterReader(string text, Dose dose, Palette palette)
    {
        (_dose, _palette) = (dose, palette);
        List<string> values = _values[""];
        foreach (string word in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            if (Options.Contains(word))
                _values[word] = values = [];
            else
                values.Add(word);
    }

    /// <summary>Null if the line is not meant for these parameters.</summary>
    public static Emitter? Read(Line line, Dose dose, Palette palette)
    {
        Emitter? layer = null;
        line.ReadBy(l => layer = new EmitterReader(l.Rest, dose, palette).Read(l.Verb));
        return layer;
    }

    Emitter? Read(string verb)
    {
        Make make = verb switch
        {
            "spark" => Make.Sparks,
            "arc" => Make.Arcs,
            "line" or "rod" => Make.Lines,
            "ribbon" => Make.Ribbon,
            "light" => Make.Light,
            "shake" => Make.Shake,
            "blink" => Make.Blink,
            "fly" => Make.Flight,
            _ => Make.Shapes,
        };
        QuadKind kind = make switch
        {
            Make.Lines when verb == "rod" => QuadKind.Rod,
            Make.Sparks => QuadKind.Streak,
            Make.Arcs or Make.Lines => QuadKind.Line,
            _ => QuadKind.Halo,
        };
        if (make == Make.Shapes && (!Enum.TryParse(verb, true, out kind) || !char.IsLower(verb[0])))
            throw new FormatException($"there is no shape '{verb}'");

        (Emitter usual, string colour) = Usual(make, kind);
        Emitter layer = usual with
        {
            Colors = [.. Word("colour", colour).Split('>').Select(_palette.Find)],
            Count = (int)MathF.Round(Value("", new(usual.Count)).At(0, 0)),
            Wait = Number("wait", usual.Wait),
            Over = Number("over", usual.Over),
            Steady = Flag("steady"),
            Life = Value("life", usual.Life),
            At = Vector("at"),
            Around = Value("around", usual.Around),
            Circle = Value("circle", usual.Circle),
            OnFloor = Flag("floor") | Has("flat"),
            Held = Flag("held") | (usual.Held && !Flag("loose")),
            Homing = Flag("home"),
            Speed = Value("speed", usual.Speed),
            Spread = Number("spread", usual.Spread),
            Up = Value("up", usual.Up),
            Weight = Number("weight", usual.Weight),
            Drag = Number("drag", usual.Drag),
            Bounce = Number("bounce", usual.Bounce),
            Whirl = Value("whirl", usual.Whirl),
            Stand = Flag("across") ? Stand.Across
                : Flag("flat") ? Stand.Flat
                : Flag("along") ? Stand.Along
                : Flag("facing") ? Stand.Facing
                : usual.Stand,
            Size = Value("size", usual.Size),
            Long = Value("long", usual.Long),
            Sag = Value("sag", usual.Sag),
            Turn = Value("turn", usual.Turn),
            Spin = Value("spin", usual.Spin),
            Behind = Number("behind", usual.Behind),
            Bright = Value("bright", usual.Bright),
            Alpha = Value("alpha", usual.Alpha),
            Worn = Value("worn", usual.Worn),
            Solid = Number("solid", usual.Solid),
            Lit = Number("lit", usual.Lit),
        };
        if (layer.Count > MostAtOnce)
            throw new FormatException($"{layer.Count} at once, {MostAtOnce} are possible");

        return IsMeant() ? Sized(layer, _dose.Size) : null;
    }

    /// <summary>The defaults depend on the shape: smoke rises, splinters tumble, and light stays with its bone.</summary>
    static (Emitter Layer, string Colour) Usual(Make make, QuadKind kind)
    {
        Emitter plain = new(make, kind);
        return make switch
        {
            Make.Sparks => (plain with { Long = new(0.035f), Weight = 1, Drag = 2.2f, Solid = 0.6f }, "main"),
            Make.Lines when kind == QuadKind.Rod => (plain with { Held = true, Spread = 0, Solid = 1, Lit = 1 }, "chip"),
            Make.Lines => (plain with { Long = new(0) }, "main"),
            not Make.Shapes => (plain, "main"),
            _ when kind == QuadKind.Puff => (plain with
            {
                Weight = -0.05f,
                Drag = 4,
                Turn = new("0..360", 0),
                Spin = new("-40..40", 0),
                Behind = -0.35f,
                Worn = new("0>1", 0),
                Solid = 0.85f,
                Lit = 1,
            }, "dust"),
            _ when Splinters.Contains(kind) => (plain with
            {
                Weight = 1,
                Drag = 0.6f,
                Stand = Stand.Tumbling,
                Spin = new("300..1100", 0),
                Solid = 1,
                Lit = 1,
            }, "chip"),
            _ => (plain with { Behind = -0.2f, Held = true }, "main"),
        };
    }

    static Emitter Sized(Emitter l, float size) => size == 1 || l.Make is Make.Shake or Make.Blink ? l : l with
    {
        Size = l.Size.Times(size),
        At = l.At * size,
        Around = l.Around.Times(size),
        Circle = l.Circle.Times(size),
        Speed = l.Speed.Times(size),
        Up = l.Up.Times(size),
        Long = l.Make is Make.Arcs or Make.Lines ? l.Long.Times(size) : l.Long,
    };

    bool IsMeant()
    {
        if (_values.TryGetValue("only", out var kinds) && !kinds.Any(k => k == _dose.Colours || k == _dose.Grade || k == _dose.With))
            return false;

        return _dose.Strength >= Number("above", 0);
    }

    bool Has(string option) => _values.ContainsKey(option);

    bool Flag(string option)
    {
        if (!_values.TryGetValue(option, out var words))
            return false;

        if (words.Count > 0)
            throw new FormatException($"'{option}' takes no value, but '{words[0]}' stands there");
        return true;
    }

    string Word(string option, string otherwise)
    {
        if (!_values.TryGetValue(option, out var words) || option == "" && words.Count == 0)
            return otherwise;

        return words.Count switch
        {
            0 => throw new FormatException($"'{option}' needs a value"),
            1 => words[0],
            _ => throw new FormatException($"'{words[1]}' means nothing here"),
        };
    }

    Curve Value(string option, Curve otherwise) => Word(option, "") is { Length: > 0 } text ? new Curve(text, _dose.Strength) : otherwise;

    float Number(string option, float otherwise) => Value(option, new(otherwise)).At(0, 0.5f);

    Vector3 Vector(string option)
    {
        if (!_values.TryGetValue(option, out var words))
            return default;
        if (words.Count != 3)
            throw new FormatException($"'{option}' needs three numbers: forward, up, aside");

        float[] n = [.. words.Select(w => new Curve(w, _dose.Strength).At(0, 0))];
        return new Vector3(n[0], n[1], n[2]);
    }
}
