/*
 * Turns one recipe line into geometry in a MeshBuilder. Build combines the line's options into a
 * matrix, sets it as the builder's Transform and calls Shape once for every copy and ring
 * position, so Shape reads the same words again each time. Shape takes its numbers after the
 * material and picks the builder call by the verb. Reading an option also marks it as read in
 * Line, whose ReadBy reports words left unread, so which options a branch asks for decides which
 * ones a line may carry.
 */
using System.Numerics;

namespace Clankdown.Art;

/// <summary>Builds the solid parts of a recipe, for robots and arenas alike: SHAPE MATERIAL numbers... [option numbers...]...</summary>
public static class Parts
{
    const int FewestSides = 3, MostSides = 64;
    const float FullTurn = 360;

    /// <summary>The options of all lines in the recipes of robots and arenas.</summary>
    public static readonly HashSet<string> Options =
    [
        "at", "rot", "size", "copies", "arc", "ring", "bevel", "taper", "push", "squash", "sides", "corner", "rough", "ribs", "alongx", "alongz", "smooth",
        "only", "twin", "on", "to", "stiff", "hangs", "wear", "coat", "glow", "pattern",
        "of", "spin", "swing", "glide", "pass", "stamp", "blink", "cell", "react", "rows", "step", "cloth", "rim", "cheer", "jitter",
        "lit", "box", "fall", "wander", "streak", "flicker", "width", "wet", "polish", "pool", "reach",
    ];

    /// <summary>
    /// Shape has its own switch over the same names, so a new shape must be added in both places.
    /// </summary>
    public static readonly HashSet<string> Shapes = ["box", "cyl", "capsule", "ball", "lathe", "fin", "plate", "gear", "cable", "blob"];

    /// <summary>Builds a part: laid along its axis, repeated in a ring around Y, rotated and moved, then repeated in a row.</summary>
    public static void Build(MeshBuilder to, Line line, Matrix4x4 here, int sides)
    {
        // Vectors are rows here, so each matrix row tells where an axis goes: a fin's x turns
        // forward, its z up and its y sideways. The other two options tip the Y axis to +X or +Z.
        // Fins and plates match first and never ask for "alongx" or "alongz", which thus stay
        // unread.
        Matrix4x4 lay = line.Verb switch
        {
            "fin" => new(0, 0, 1, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1),       // outline is (forward, up)
            "plate" => new(1, 0, 0, 0, 0, 0, 1, 0, 0, 1, 0, 0, 0, 0, 0, 1),     // outline is (side, up)
            _ when line.Has("alongx") => Matrix4x4.CreateRotationZ(-MathF.PI / 2),
            _ when line.Has("alongz") => Matrix4x4.CreateRotationX(MathF.PI / 2),
            _ => Matrix4x4.Identity,
        };
        Matrix4x4 place = Place(line);
        var (copies, step) = Copies(line);
        // Without "ring", one pass with radius 0 and angle 0 leaves the part where it is.
        int ring = line.Has("ring") ? line.Count(0, "ring") : 1;
        float radius = line.Has("ring") ? line.Number(1, "ring") : 0;
        for (int i = 0; i < copies; i++)
            for (int k = 0; k < ring; k++)
            {
                // The leftmost matrix acts first. With "ring 4 0.5", the second part is pushed out
                // to x = 0.5 and turned by 90 degrees to z = -0.5. The step comes after the
                // placement, so "size" and "rot" of the line do not change the spacing of copies.
                to.Transform = lay * Matrix4x4.CreateTranslation(radius, 0, 0)
                    * Matrix4x4.CreateRotationY(k * MathF.Tau / ring) * place * Matrix4x4.CreateTranslation(step * i) * here;
                Shape(to, line, sides);
            }
    }

    /// <summary>The options "at", "rot" and "size" as a matrix.</summary>
    public static Matrix4x4 Place(Line line)
    {
        // The limit holds for each axis and either sign; exactly 360 passes.
        Vector3 degrees = line.Vector("rot"), turn = Vector3.DegreesToRadians(degrees);
        if (Vector3.GreaterThanAny(Vector3.Abs(degrees), new(FullTurn)))
            throw line.Error("\"rot\" is more than a full turn");
        // Scaling and turning come before the move, so "at" is in the units of the surroundings
        // whatever "size" says.
        return Matrix4x4.CreateScale(line.Number("size", 1)) * Matrix4x4.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z)
            * Matrix4x4.CreateTranslation(line.Vector("at"));
    }

    /// <summary>The option "copies n dx dy dz".</summary>
    public static (int Count, Vector3 Step) Copies(Line line) => line.Has("copies") ? (line.Count(0, "copies"), line.Vector("copies", 1)) : (1, default);

    static void Shape(MeshBuilder to, Line line, int usualSides)
    {
        // Value 0 is the material, so n starts at value 1: "box steel 0.2 0.1 0.3" gives n = 0.2,
        // 0.1, 0.3.
        float[] n = line.Numbers(1);
        // The corner follows a small bevel but stops at 0.01: a bevel of 0.004 gives 0.004, the
        // usual 0.012 gives 0.01.
        float bevel = line.Number("bevel", 0.012f), corner = line.Number("corner", MathF.Min(bevel, 0.01f)), ribs = line.Number("ribs", 0);
        int sides = line.Has("sides") ? line.Count(0, "sides") : usualSides;
        bool smooth = line.Has("smooth");
        Vector2 taper = line.Pair("taper", 1), push = line.Pair("push", 0), squash = line.Pair("squash", 1);
        // Checked for all shapes, even a box, so the caller's usual number must be in this range
        // too.
        if (sides is < FewestSides or > MostSides)
            throw line.Error($"\"sides\" is not between {FewestSides} and {MostSides}");
        void Needs(int count)
        {
            // Counts without the material and refuses only too few; "cyl" and "gear" take one more
            // number if it is there.
            if (n.Length < count)
                throw line.Error($"'{line.Verb}' needs {count} numbers");
        }
        switch (line.Verb)
        {
            case "box":
                Needs(3);
                // Only a written bevel is compared with the shortest edge; the default one goes to
                // the builder as it is.
                if (line.Has("bevel") && bevel > MathF.Min(n[0], MathF.Min(n[1], n[2])))
                    throw line.Error("the bevel is larger than the box");
                to.Box(new Vector3(n[0], n[1], n[2]), bevel, taper, push);
                break;
            case "cyl":
                Needs(2);
                // Without a third number, the first one is used twice.
                to.Cylinder(n[0], n.Length > 2 ? n[2] : n[0], n[1], sides, bevel, squash);
                break;
            case "capsule":
                Needs(2);
                to.Capsule(n[0], n[1], sides, squash);
                break;
            case "ball":
                Needs(1);
                // A ball is a capsule whose second measure is 0.
                to.Capsule(n[0], 0, sides, squash);
                break;
            case "lathe":
                Needs(4);
                to.Lathe(Pairs(n, 0), sides, bevel, smooth, squash);
                break;
            case "fin" or "plate":
                // One number for the prism itself, then three points, the fewest that enclose an
                // area.
                Needs(7);
                to.Prism(Pairs(n, 1), n[0], bevel, corner, taper, push, 0.02f);
                break;
            case "blob":
                Needs(1);
                to.Blob(n[0], line.Number("rough", 0.16f), sides, squash);
                break;
            case "gear":
                Needs(3);
                // Count(3) reads the same word as n[2], because the line's values include the
                // material and n does not.
                to.Gear(n[0], n[1], line.Count(3), n.Length > 3 ? n[3] : 0);
                break;
            case "cable":
                // One number for the cable itself, then at least two points of three numbers each.
                Needs(7);
                to.Cable(Triples(n, 1), n[0], ribs);
                break;
            default:
                throw line.Error($"no shape '{line.Verb}'");
        }
    }

    static List<Vector2> Pairs(float[] v, int from)
    {
        List<Vector2> p = [];
        // An incomplete last pair is dropped: 8 numbers read from 1 on give three points, and the
        // eighth is ignored.
        for (int i = from; i + 1 < v.Length; i += 2)
            p.Add(new Vector2(v[i], v[i + 1]));
        return p;
    }

    static List<Vector3> Triples(float[] v, int from)
    {
        List<Vector3> p = [];
        // One or two numbers left at the end make no point.
        for (int i = from; i + 2 < v.Length; i += 3)
            p.Add(new Vector3(v[i], v[i + 1], v[i + 2]));
        return p;
    }
}
