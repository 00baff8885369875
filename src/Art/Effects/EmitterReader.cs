/*
 * Turns one line of an effect recipe into an Emitter for a given dose, or into null if the line
 * does not apply to that dose. Read derives the make and quad kind from the line's verb, takes the
 * defaults for them from Usual, and replaces those that the line names. Value, Number and Vector
 * parse the options and hand the dose's strength to each Curve. Only then does IsMeant decide
 * whether the result is kept, and Sized scales it, so an unknown shape or too high a count throws
 * even if the dose would leave the line out.
 */
using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// Parses an emitter: SHAPE [COUNT] option value ... The strength, colours and grade are known by then,
/// so the result is plain numbers.
/// </summary>
sealed class EmitterReader(Line line, Dose dose, Palette palette)
{
    const int MostAtOnce = 1000;

    /// <summary>
    /// The words that Read and its helpers ask the line for; an option added there belongs here,
    /// too.
    /// </summary>
    internal static readonly HashSet<string> Options =
    [
        "only", "above", "wait", "over", "steady", "life", "at", "around", "circle", "floor", "held", "loose", "home",
        "speed", "spread", "up", "weight", "drag", "bounce", "whirl", "facing", "along", "across", "flat",
        "size", "long", "sag", "turn", "spin", "behind", "colour", "bright", "alpha", "worn", "solid", "lit",
    ];

    /// <summary>
    /// Shapes that fall, tumble and are solid by default; Usual looks here only after the other
    /// makes and Puff are dealt with.
    /// </summary>
    static readonly QuadKind[] Splinters = [QuadKind.Shard, QuadKind.Nut, QuadKind.Sheet, QuadKind.Coin, QuadKind.Petal, QuadKind.Disc, QuadKind.Ball];

    /// <summary>Null if the line is not meant for these parameters.</summary>
    public Emitter? Read()
    {
        string verb = line.Verb;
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
        // Halo is the end result for ribbon, light, shake, blink and fly, but for shapes it only
        // holds the place until the verb is parsed.
        QuadKind kind = make switch
        {
            Make.Lines when verb == "rod" => QuadKind.Rod,
            Make.Sparks => QuadKind.Streak,
            Make.Arcs or Make.Lines => QuadKind.Line,
            _ => QuadKind.Halo,
        };
        // Parsing ignores case, so 'puff' finds Puff. The test of the first letter refuses 'Puff',
        // and also numbers, which Enum.TryParse would accept.
        if (make == Make.Shapes && (!Enum.TryParse(verb, true, out kind) || !char.IsLower(verb[0])))
            throw new FormatException($"there is no shape '{verb}'");

        (Emitter usual, string colour) = Usual(make, kind);
        // 'flat' also sets OnFloor, whichever stand wins: 'across flat' gives Across, but on the
        // floor. A colour such as 'hot>main' becomes two palette entries, between which
        // Emitter.Color blends over a piece's life.
        Emitter layer = usual with
        {
            Colors = [.. (line.Has("colour") ? line.Word(0, "colour") : colour).Split('>').Select(palette.Find)],
            Count = line.Length() > 0 ? (int)MathF.Round(Value("", default).At(0, 0)) : usual.Count,
            Wait = Number("wait", usual.Wait),
            Over = Number("over", usual.Over),
            Steady = line.Has("steady"),
            Life = Value("life", usual.Life),
            At = Vector("at"),
            Around = Value("around", usual.Around),
            Circle = Value("circle", usual.Circle),
            OnFloor = line.Has("floor") | line.Has("flat"),
            Held = line.Has("held") | (usual.Held & !line.Has("loose")),        // reads both words in any case
            Homing = line.Has("home"),
            Speed = Value("speed", usual.Speed),
            Spread = Number("spread", usual.Spread),
            Up = Value("up", usual.Up),
            Weight = Number("weight", usual.Weight),
            Drag = Number("drag", usual.Drag),
            Bounce = Number("bounce", usual.Bounce),
            Whirl = Value("whirl", usual.Whirl),
            Stand = line.Has("across") ? Stand.Across
                : line.Has("flat") ? Stand.Flat
                : line.Has("along") ? Stand.Along
                : line.Has("facing") ? Stand.Facing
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

        return IsMeant() ? Sized(layer, dose.Size) : null;
    }

    /// <summary>The defaults depend on the shape: smoke rises, splinters tumble, and light stays with its bone.</summary>
    static (Emitter Layer, string Colour) Usual(Make make, QuadKind kind)
    {
        Emitter plain = new(make, kind);
        // The order of the arms matters: Rod must come before the other lines, and 'not
        // Make.Shapes' keeps the remaining makes away from the tests of kind. The last arm is for
        // glowing shapes such as Halo, which are held unless the line says 'loose'; a 'light' line
        // gets the plain defaults and is held only if it says so.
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

    /// <summary>
    /// Scales distances and speeds, but no times or counts. Long is a length only for arcs and
    /// lines; for shapes it is a ratio and for sparks a time, so it stays.
    /// </summary>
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
        // The limit itself is enough: 'above 0.5' lets a strength of 0.5 through.
        bool isStrongEnough = dose.Strength >= Number("above", 0);
        string[] kinds = line.Words("only");
        // One match suffices, and a word may name the colours, the grade or the extra word of the
        // dose. Without 'only', the strength alone decides.
        return isStrongEnough && (kinds is [] || kinds.Any(kind => kind == dose.Colours || kind == dose.Grade || kind == dose.With));
    }

    Curve Value(string option, Curve otherwise) => line.Has(option) ? new Curve(line.Word(0, option), dose.Strength) : otherwise;

    /// <summary>
    /// Takes one number from a curve at its start, so a plain number may be written like any curve
    /// and can depend on the strength, too.
    /// </summary>
    float Number(string option, float otherwise) => Value(option, new(otherwise)).At(0, 0.5f);

    /// <summary>Forward, up, aside.</summary>
    Vector3 Vector(string option)
    {
        // Each of the three words is parsed as a curve of its own; without the option the result
        // is zero.
        return line.Has(option) ? new(At(0), At(1), At(2)) : default;

        float At(int i) => new Curve(line.Word(i, option), dose.Strength).At(0, 0);
    }
}
