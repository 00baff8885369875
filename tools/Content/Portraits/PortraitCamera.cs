using System.Numerics;
using Clankdown.Art;
using Mesh = Clankdown.Art.Mesh;

namespace Clankdown.Tools;

/// <summary>
/// The camera for portraits. It finds the face, moves around hands that hide it, and chooses how much of the body it shows, so that portraits of
/// small and large robots look alike.
/// </summary>
sealed class PortraitCamera
{
    const float Lens = 26;                              // degrees
    const float OpenSide = -20;                         // the direction from which a robot is shown that looks straight ahead

    enum Part { Head, Crest, Trunk, Rest }

    readonly (Vector3 At, Part Part)[] _points;
    readonly ushort[] _triangles;
    readonly Vector3 _eyes;
    Vector3 _toCamera, _right, _up;

    public readonly View View;
    public readonly Vector2 Face;                       // the eyes, as shares of the picture from its upper left corner
    public readonly float FaceHeight;
    public readonly int Hidden;                         // how many points of the face are covered

    public PortraitCamera(Fighter f, Sitting sitting, bool figure, float aspect)
    {
        Mesh mesh = f.Robot.Mesh(Detail.Bare);
        Part[] parts = [.. Enumerable.Range(0, f.Robot.Bones).Select(b => PartOf(f.Robot, b))];
        _points = [.. mesh.Vertices.Select(v => (Vector3.Transform(v.Pos, f.World[(int)v.Bone]), parts[(int)v.Bone]))];
        _triangles = mesh.Indices;
        Vector3[] lamps = [.. f.Robot.Lamps.Where(l => l.Bone == Rig.Head && l.At.Z > 0).Select(l => l.At)];
        Vector3 look = lamps.Length > 0 ? lamps.Aggregate(Vector3.Add) / lamps.Length : new(-0.05f, 0.12f, 0.15f);
        _eyes = Vector3.Transform(look, f.World[Rig.Head]);
        Vector3 facing = Vector3.Normalize(Vector3.TransformNormal(look with { Y = 0 }, f.World[Rig.Head]));
        float turn = sitting.Turn - MathF.Max(0, float.RadiansToDegrees(MathF.Atan2(look.X, look.Z)) - OpenSide);
        if (figure)
            (facing, turn) = (facing + Vector3.TransformNormal(Vector3.UnitZ, f.World[Rig.Chest]) * 0.9f, 0);      // between face and chest
        float around = float.RadiansToDegrees(MathF.Atan2(facing.X, facing.Z)) + turn;
        float above = sitting.Tilt - Math.Clamp((_eyes.Y - 1.3f) * 12, 0, 9);       // tall robots are shown from below
        int HiddenFrom(int step)
        {
            Stand(around + step, above);
            return HiddenSpots();
        }
        int best = new[] { 0, -12, 12, -24, 24, -36, 36, -48 }.MinBy(step => HiddenFrom(step) * 20 + Math.Abs(step));
        Hidden = HiddenFrom(best);

        var (size, target) = figure ? Whole(aspect) : Bust(sitting, aspect);
        View = new Viewpoint(target + _toCamera * Away(size), target, Lens).View(aspect);
        Vector4 eyes = Vector4.Transform(new Vector4(_eyes, 1), View.ViewProj);
        Face = new(0.5f + eyes.X / eyes.W / 2, 0.5f - eyes.Y / eyes.W / 2);
        FaceHeight = ChinToBrow / size;
    }

    static Part PartOf(Robot robot, int bone)
    {
        int owner = bone;
        while (robot.LooseParts.FindIndex(l => l.Bone == owner) is >= 0 and var i)
            owner = robot.LooseParts[i].Parent;
        if (owner == Rig.Head)
            return bone == owner ? Part.Head : Part.Crest;

        return owner == Rig.Neck || owner == Rig.Chest || owner == Rig.Clavicle(0) || owner == Rig.Clavicle(1)
            || owner == Rig.UpperArm(0) || owner == Rig.UpperArm(1) ? Part.Trunk : Part.Rest;
    }

    void Stand(float around, float above)
    {
        (around, above) = (float.DegreesToRadians(around), float.DegreesToRadians(above));
        _toCamera = new(MathF.Sin(around) * MathF.Cos(above), MathF.Sin(above), MathF.Cos(around) * MathF.Cos(above));
        _right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, _toCamera));
        _up = Vector3.Cross(_toCamera, _right);
    }

    static float Away(float size) => size / 2 / MathF.Tan(float.DegreesToRadians(Lens) / 2);

    /// <summary>Transforms a point to the camera's space, with the eyes as the origin.</summary>
    Vector3 Seen(Vector3 p) => new(Vector3.Dot(p - _eyes, _right), Vector3.Dot(p - _eyes, _up), Vector3.Dot(p - _eyes, _toCamera));

    (Vector3 Low, Vector3 High) Box(Part part) => Box(_points.Where(p => p.Part == part).Select(p => Seen(p.At)));

    static (Vector3 Low, Vector3 High) Box(IEnumerable<Vector3> points) =>
        points.Aggregate((Low: new Vector3(99), High: new Vector3(-99)), (box, p) => (Vector3.Min(box.Low, p), Vector3.Max(box.High, p)));

    float ChinToBrow => Math.Clamp(-Box(Part.Head).Low.Y * 2, 0.2f, 0.7f);

    /// <summary>How many of five points of the face are behind a hand, a weapon or a shoulder.</summary>
    int HiddenSpots()
    {
        const float Spot = 0.06f, Before = 0.1f;          // metres
        Vector2[] spots = [new(0, 0), new(Spot, 0), new(-Spot, 0), new(0, Spot), new(0, -Spot)];
        Vector3[] seen = [.. _points.Select(p => Seen(p.At))];
        return spots.Count(s =>
        {
            for (int i = 0; i < _triangles.Length; i += 3)
            {
                if (_points[_triangles[i]].Part <= Part.Crest)
                    continue;
                Vector3 a = seen[_triangles[i]], b = seen[_triangles[i + 1]], c = seen[_triangles[i + 2]];
                if (a.Z < Before || b.Z < Before || c.Z < Before)
                    continue;
                bool Left(Vector3 p, Vector3 q) => (q.X - p.X) * (s.Y - p.Y) - (q.Y - p.Y) * (s.X - p.X) > 0;
                if (Left(a, b) == Left(b, c) && Left(b, c) == Left(c, a))
                    return true;
            }
            return false;
        });
    }

    (float Size, Vector3 Target) Bust(Sitting sitting, float aspect)
    {
        var (low, high) = Box(Part.Trunk);
        float face = ChinToBrow / 0.36f, shoulders = (high.X - low.X) / aspect;
        float size = MathF.Pow(face, 0.55f) * MathF.Pow(shoulders, 0.45f) * 0.86f;
        // Everything above the eyes should be in the picture, such as a crest or a load on the back.
        float crown = _points.Where(p => p.Part != Part.Rest).Select(p => Seen(p.At)).Where(p => MathF.Abs(p.X) < 0.36f * size).Max(p => p.Y);
        size = Math.Clamp(crown / 0.46f, size, size * 1.6f) / sitting.Zoom;
        float top = Math.Clamp(crown + 0.05f * size, 0.2f * size, 0.54f * size) + sitting.Up * size;
        float middle = Math.Clamp((low.X + high.X) / 2 * 0.4f, -0.08f * size, 0.08f * size) + sitting.Right * size;
        return (size, _eyes + _right * middle + _up * (top - size / 2));
    }

    (float Size, Vector3 Target) Whole(float aspect)
    {
        float size = 2.4f;
        Vector3 target = _eyes;
        for (int i = 0; i < 4; i++)                     // repeated, as near parts appear larger
        {
            float away = Away(size);
            Vector3 was = Seen(target);
            var (low, high) = Box(_points.Select(p => Seen(p.At) - was).Select(p => p * (away / (away - p.Z))));
            size = MathF.Max((high.Y - low.Y) * 1.07f, (high.X - low.X) * 1.05f / aspect);
            target += _right * (low.X + high.X) / 2 + _up * (low.Y + size / 2 - 0.035f * size);
        }
        return (size, target);
    }
}

/// <summary>
/// A row of clips/portraits.csv: corrections for the camera. Turn and tilt are in degrees, right and up are shares of the picture.
/// "Face" is the middle and height of a face that cannot be found by its eyes, as shares of the picture.
/// </summary>
record Sitting(float Turn, float Tilt, float Zoom, float Right, float Up, float[] Face)
{
    public static readonly Sitting Usual = new(0, 0, 1, 0, 0, []);

    const string Table = "clips/portraits.csv";

    public static Dictionary<string, Sitting> ReadAll() => new DataFile(Table, Cast.Folder.Text(Table)!).Rows.ToDictionary(row => row["robot"], Read);

    static Sitting Read(Row row)
    {
        float[] face = [.. row["face"].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Numeral.Read)];
        return new(row.Number("turn"), row.Number("tilt"), row.Number("zoom"), row.Number("right"), row.Number("up"), face);
    }
}
