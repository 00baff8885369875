using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Checks that content/portraits/faces.csv says where each robot's face is: small pictures show nothing else.</summary>
static class FaceCheck
{
    const float MostAside = 0.06f;      // of the picture: a change of the body moves the face a little, too
    const int StepsToRest = 210;

    public static IEnumerable<string> Find(DesignTables tables)
    {
        Dictionary<string, Sitting> sittings = Sitting.ReadAll();
        Moves poses = Moves.OfStyle(ContentFolder.Shipped, "portrait");
        foreach (Row row in tables["portraits/faces"])
        {
            Roster.Entry robot = Roster.Of(ContentFolder.Shipped)[row["robot"]];
            Fighter sitter = new(RobotReader.Load(ContentFolder.Shipped, robot.Id, bakedFolder: null, [Detail.Bare]), poses[robot.Style], Post.InLine(0, facesLeft: false));
            for (int i = 0; i < StepsToRest; i++)
                sitter.Step(1 / 60f);
            Sitting sitting = sittings.GetValueOrDefault(robot.Id, Sitting.Usual);
            PortraitCamera shot = new(sitter, sitting, figure: false, Studio.Shape);
            Vector3 face = sitting.Face is [var x, var y, var height] ? new(x, y, height) : new(shot.Face, shot.FaceHeight);
            foreach (var (field, place) in (ReadOnlySpan<(string, float)>)[("x", face.X), ("y", face.Y), ("height", face.Z)])
                if (MathF.Abs((float)row.Number(field) - place) > MostAside)
                    row.Wrong(field, row[field], FormattableString.Invariant($"should be about {place:0.000}, where the face is; or take a new picture: dotnet run -c Release --project tools/Content -- portraits content/portraits --size 256 --robots {robot.Id}"));
        }
        return tables.Mistakes;
    }
}
