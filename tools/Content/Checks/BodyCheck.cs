using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Finds parts of robots that touch no other part, or stand out far: a number of their place or size has lost its point, or a digit.</summary>
static class BodyCheck
{
    const float WidestGap = 0.01f, WidestGapInThings = 2.2f, FarthestOut = 0.35f;         // metres

    /// <summary>An axis-aligned bounding box.</summary>
    readonly record struct Box(Vector3 Least, Vector3 Most)
    {
        public static Box Around(IEnumerable<Box> boxes) => boxes.Aggregate((all, box) => new(Vector3.Min(all.Least, box.Least), Vector3.Max(all.Most, box.Most)));

        public Box Twin => new(new(-Most.X, Least.Y, Least.Z), new(-Least.X, Most.Y, Most.Z));

        /// <summary>The free space between two boxes.</summary>
        public float To(Box other) => Vector3.Max(Vector3.Zero, Vector3.Max(Least - other.Most, other.Least - Most)).Length();

        /// <summary>How far this one reaches beyond the other.</summary>
        public float Beyond(Box other) => Vector3.Max(Most - other.Most, other.Least - Least) is var far ? MathF.Max(far.X, MathF.Max(far.Y, far.Z)) : 0;
    }

    /// <param name="Thing">The bone of the thing in its hand or on the floor that it belongs to; that of the hips: its body.</param>
    sealed record Part(Line Line, int Thing, Box[] Places);

    public static IEnumerable<Check> Each => ContentFolder.Shipped.List("robots").Select(file => new Check(_ => Find(file.Split('/')[1])));

    static IEnumerable<string> Find(string robot)
    {
        foreach (IGrouping<int, Part> thing in Parts(robot).GroupBy(part => part.Thing))
            foreach (Part part in thing)
            {
                Box[] others = [.. thing.Where(other => other != part).SelectMany(other => other.Places)];
                if (others.Length == 0)
                    continue;

                bool isBody = thing.Key == Rig.Pelvis;
                if (others.Min(part.Places[0].To) is var gap && gap > (isBody ? WidestGap : WidestGapInThings))
                    yield return part.Line.Error($"touches no other part: the next one is {gap * 100:0} cm away").Message;
                else if (isBody && part.Places[0].Beyond(Box.Around(others)) is var far && far > FarthestOut)
                    yield return part.Line.Error($"stands out {far * 100:0} cm farther than all other parts").Message;
            }
    }

    static List<Part> Parts(string robot)
    {
        RobotReader body = RobotReader.Read(ContentFolder.Shipped, robot);
        List<Part> parts = [];
        string on = "";
        foreach (Line line in Line.Read(ContentFolder.Shipped, $"robots/{robot}.txt"))
            if (line.Verb == "on")
                on = line.Name();
            else if (Art.Parts.Shapes.Contains(line.Verb))
            {
                MeshBuilder shape = new() { Detail = Detail.Bare };
                Art.Parts.Build(shape, line, Matrix4x4.Identity, sides: 8);
                var (thing, bone) = body.PlaceOf(on);
                Box place = Box.Around(shape.Vertices.Select(corner => new Box(corner.Pos + bone, corner.Pos + bone)));
                parts.Add(new(line, thing, !line.Has("only") && (line.Has("twin") || on.StartsWith("L ", StringComparison.Ordinal)) ? [place, place.Twin] : [place]));
            }
        return parts;
    }
}
