/*
 * Turns one line of an effect into a Layer for a given dose, or into null if the line does not
 * apply to that dose. The static Read creates a reader for the line, whose constructor sorts the
 * words into lists by option; the instance Read then builds the layer from these lists. Flag, Word
 * and Vector check how many values an option has and throw a FormatException if the number is
 * wrong, while Value and Number build on Word. The layer is complete before Meant decides whether
 * it is kept and Sized scales it.
 */
using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// Reads a line of an effect: SHAPE [COUNT] option value ... The strength, colours and grade are known by then,
/// so that what comes out are plain numbers.
/// </summary>
sealed class LayerReader
{
    const int MostAtOnce = 1000;

    /// <summary>
    /// Decides where the values of one option end and the next option begins. A word missing here
    /// is taken for a value of the option before it; case counts, so 'Size' is no option.
    /// </summary>
    static readonly HashSet<string> Options =
    [
        "only", "above", "more", "wait", "over", "steady", "life", "at", "around", "circle", "floor", "held", "loose", "home",
        "speed", "spread", "up", "weight", "drag", "bounce", "whirl", "facing", "along", "across", "flat",
        "size", "long", "turn", "spin", "behind", "colour", "bright", "alpha", "worn", "solid", "lit",
    ];
    static readonly QuadKind[] Splinters = [QuadKind.Shard, QuadKind.Nut, QuadKind.Sheet, QuadKind.Coin, QuadKind.Petal, QuadKind.Disc, QuadKind.Ball];

    /// <summary>
    /// Values by option. The first list takes the words before any option, that is, the count; an
    /// option that is present without values has an empty list.
    /// </summary>
    readonly Dictionary<string, List<string>> _values = new() { [""] = [] };
    readonly Dose _dose;
    readonly Palette _palette;

    LayerReader(string text, Dose dose, Palette palette)
    {
        (_dose, _palette) = (dose, palette);
        // Always the list of the latest option: '3 size 0.4 held' gives 3 to the count, 0.4 to
        // size and nothing to held. An option that is repeated starts a new list, so its last use
        // wins.
        List<string> values = _values[""];
        foreach (string word in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            if (Options.Contains(word))
                _values[word] = values = [];
            else
                values.Add(word);
    }

    /// <summary>Null when the line is not meant for this dose.</summary>
    public static Layer? Read(Line line, Dose dose, Palette palette)
    {
        Layer? layer = null;
        // The callback hands its result over in the captured variable, which stays null if the
        // line is not meant for the dose.
        line.ReadBy(l => layer = new LayerReader(l.Rest, dose, palette).Read(l.Verb));
        return layer;
    }

    Layer? Read(string verb)
    {
        Make make = verb switch
        {
            "spark" => Make.Sparks,
            "arc" => Make.Arcs,
            "line" => Make.Lines,
            "ribbon" => Make.Ribbon,
            "light" => Make.Light,
            "shake" => Make.Shake,
            "blink" => Make.Blink,
            "fly" => Make.Flight,
            _ => Make.Shapes,
        };
        QuadKind kind = make switch { Make.Sparks => QuadKind.Streak, Make.Arcs or Make.Lines => QuadKind.Line, _ => QuadKind.Halo };
        // Only shapes get their kind from the verb. The first letter must be lower case, which
        // also refuses numbers, since Enum.TryParse would accept those.
        if (make == Make.Shapes && (!Enum.TryParse(verb, true, out kind) || !char.IsLower(verb[0])))
            throw new FormatException($"there is no shape '{verb}'");
        // Every shape is exactly one of smoke, splinter or light, and the other makes are none of
        // them. Light has to test the make, because Halo is also the kind of ribbons, shakes and
        // others.
        bool smoke = kind == QuadKind.Puff, splinter = Splinters.Contains(kind) && make == Make.Shapes;
        bool light = make is Make.Shapes && !smoke && !splinter;
        Curve always = new(1), none = new(0);
        // The count is rounded after the addition: '10 more 5' at rank 2 gives 10 + 2 * 5 = 20. Of
        // several stands, across comes before flat, and flat before along; 'facing' matters only
        // for splinters, which would tumble otherwise.
        var layer = new Layer(make, kind)
        {
            Colors = [.. Word("colour", smoke ? "dust" : splinter ? "chip" : "main").Split('>').Select(_palette.Find)],
            Count = (int)MathF.Round(Value("", always).At(0, 0) + _dose.Rank * Number("more", 0)),
            Wait = Number("wait", 0),
            Over = Number("over", 0),
            Steady = Flag("steady"),
            Life = Value("life", new(0.3f)),
            At = Vector("at"),
            Around = Value("around", none),
            Circle = Value("circle", none),
            OnFloor = Flag("floor") | Has("flat"),
            Held = Flag("held") | (light && !Flag("loose")),
            Homing = Flag("home"),
            Speed = Value("speed", none),
            Spread = Number("spread", 180),
            Up = Value("up", none),
            Weight = Number("weight", splinter || make == Make.Sparks ? 1 : smoke ? -0.05f : 0),
            Drag = Number("drag", smoke ? 4 : make == Make.Sparks ? 2.2f : splinter ? 0.6f : 0),
            Bounce = Number("bounce", 0.38f),
            Whirl = Value("whirl", none),
            Stand = Flag("across") ? Stand.Across
                : Flag("flat") ? Stand.Flat
                : Flag("along") ? Stand.Along
                : splinter && !Flag("facing") ? Stand.Tumbling
                : Stand.Facing,
            Size = Value("size", new(0.2f)),
            Long = Value("long", new(make == Make.Sparks ? 0.035f : 1)),
            Turn = Value("turn", smoke ? new("0..360", 0) : none),
            Spin = Value("spin", smoke ? new("-40..40", 0) : splinter ? new("300..1100", 0) : none),
            Behind = Number("behind", smoke ? -0.35f : light ? -0.2f : 0),
            Bright = Value("bright", always),
            Alpha = Value("alpha", always),
            Worn = Value("worn", smoke ? new("0>1", 0) : none),
            Solid = Number("solid", smoke ? 0.85f : splinter ? 1 : make == Make.Sparks ? 0.6f : 0),
            Lit = Number("lit", smoke || splinter ? 1 : 0),
        };
        // Checked before Meant, so too high a count is reported even for a dose that leaves the
        // line out.
        if (layer.Count > MostAtOnce)
            throw new FormatException($"{layer.Count} at once, {MostAtOnce} are possible");
        return Meant() ? Sized(layer, _dose.Size) : null;
    }

    /// <summary>
    /// Shake and blink have no extent in the scene and stay as they are. Long is scaled for arcs
    /// alone, since for shapes it is a ratio and for sparks a time.
    /// </summary>
    static Layer Sized(Layer l, float size) => size == 1 || l.Make is Make.Shake or Make.Blink ? l : l with
    {
        Size = l.Size.Times(size),
        At = l.At * size,
        Around = l.Around.Times(size),
        Circle = l.Circle.Times(size),
        Speed = l.Speed.Times(size),
        Up = l.Up.Times(size),
        Long = l.Make == Make.Arcs ? l.Long.Times(size) : l.Long,
    };

    bool Meant()
    {
        // One matching word is enough. An 'only' without words matches nothing, so its line is
        // left out.
        if (_values.TryGetValue("only", out var kinds) && !kinds.Any(k => k == _dose.Colours || k == _dose.Grade || k == _dose.With))
            return false;
        return _dose.Strength >= Number("above", 0);
    }

    bool Has(string option) => _values.ContainsKey(option);

    /// <summary>
    /// A value after a flag is refused, so a misspelt option behind it is noticed: 'steady sise
    /// 0.2' throws and names 'sise'.
    /// </summary>
    bool Flag(string option) =>
        Has(option) && (_values[option].Count == 0 ? true : throw new FormatException($"'{option}' takes no value, but '{_values[option][0]}' stands there"));

    string Word(string option, string otherwise)
    {
        // The list for the count exists in any case, so it has to be empty to mean 'not given';
        // other options are absent then.
        if (!_values.TryGetValue(option, out var words) || option == "" && words.Count == 0)
            return otherwise;
        // With two or more values the second is named, as it is the first that does not belong:
        // 'size 0.2 hed' complains about 'hed'.
        return words.Count == 1 ? words[0] : throw new FormatException(words.Count == 0 ? $"'{option}' needs a value" : $"'{words[1]}' means nothing here");
    }

    /// <summary>
    /// The fallback applies only if the option is absent; one without its value throws in Word.
    /// </summary>
    Curve Value(string option, Curve otherwise) => Word(option, "") is { Length: > 0 } text ? new Curve(text, _dose.Strength) : otherwise;

    float Number(string option, float otherwise) => Value(option, new(otherwise)).At(0, 0.5f);

    Vector3 Vector(string option)
    {
        if (!_values.TryGetValue(option, out var words))
            return default;
        // All three must be given, even zeros; only leaving out the whole option gives the zero
        // vector.
        if (words.Count != 3)
            throw new FormatException($"'{option}' needs three numbers: forward, up, aside");
        float[] n = [.. words.Select(w => new Curve(w, _dose.Strength).At(0, 0))];
        return new Vector3(n[0], n[1], n[2]);
    }
}
