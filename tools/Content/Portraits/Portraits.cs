using Clankdown.Art;
using Clankdown.Desktop.Picture;

namespace Clankdown.Tools;

/// <summary>Pictures of robots with a transparent background: busts for cards, and whole figures.</summary>
static class Portraits
{
    const int Bust = 256, LargeBust = 640, Figure = 512;          // pixels of height

    /// <summary>Takes all pictures of robots and arenas that the game's screens show.</summary>
    public static IEnumerable<string> Renew(string[] words)
    {
        string[] all = [.. Cast.All, .. PictureStage.Arenas];
        string[] chosen = [.. new Arguments(words, "").Word(0)?.Split(',').Select(name => Arguments.OneOf(all, name)) ?? all];
        if (chosen.Intersect(PictureStage.Arenas).ToArray() is not [] and var arenas)
            ArenaPortraits.Renew(arenas);
        if (chosen.Intersect(Cast.All).ToArray() is not [] and var robots)
            RenewRobots(robots);
        return [];
    }

    static void RenewRobots(string[] names)
    {
        using PictureWindow window = new();
        using Gpu gpu = new(Cast.Folder);
        using Studio busts = new(gpu, Bust), largeBusts = new(gpu, LargeBust), figures = new(gpu, Figure);
        Dictionary<string, Sitting> sittings = Sitting.ReadAll();
        List<string> faces = ["robot,x,y,height"];
        foreach ((string name, Robot robot) in names.Zip(Cast.Robots(names)))
        {
            Sitting sitting = sittings.GetValueOrDefault(name, Sitting.Usual);
            PortraitCamera shot = Save(busts, figure: false, $"portraits/{name}.png");
            float[] face = sitting.Face.Length == 3 ? sitting.Face : [shot.Face.X, shot.Face.Y, shot.FaceHeight];
            faces.Add(FormattableString.Invariant($"{name},{face[0]:0.000},{face[1]:0.000},{face[2]:0.000}"));
            Save(figures, figure: true, $"figures/{name}.png");
            string large = $"figures/{name}-bust.png";              // only for robots that the main menu shows large
            if (File.Exists(PathOf(large)))
                Save(largeBusts, figure: false, large);

            PortraitCamera Save(Studio studio, bool figure, string file)
            {
                (byte[] pixels, PortraitCamera camera) = Take(studio, name, robot, sitting, figure);
                SmallPng.Save(PathOf(file), pixels, studio.Width, studio.Height);
                return camera;
            }
        }
        SaveFaces(PathOf("portraits/faces.csv"), faces, keepsOthers: names.Length < Cast.All.Count);

        static string PathOf(string file) => Path.Combine(Cast.Folder.Place, file);
    }

    /// <summary>A bust has a pose of its own; a whole figure stands in its guard, unless the fists hide the face.</summary>
    static (byte[] Pixels, PortraitCamera Camera) Take(Studio studio, string name, Robot robot, Sitting sitting, bool figure)
    {
        string style = Roster.Of(Cast.Folder)[name].Style;
        (Fighter fighter, PortraitCamera camera) = figure ? Posed(style, "stance") : Posed("portrait", style);
        if (figure && camera.Hidden > 0)
            (fighter, camera) = Posed("portrait", style);
        return (studio.Take(fighter, camera.View, figure ? 0.3f : 0.6f), camera);

        (Fighter, PortraitCamera) Posed(string moves, string clip)
        {
            Fighter posed = new(robot, Moves.OfStyle(Cast.Folder, moves)[clip], Post.InLine(0, facesLeft: false));
            for (int i = 0; i < 210; i++)
                posed.Step(1 / 60f);        // until loose parts are at rest
            return (posed, new PortraitCamera(posed, sitting, figure, studio.Aspect));
        }
    }

    static void SaveFaces(string file, List<string> faces, bool keepsOthers)
    {
        string[] known = keepsOthers && File.Exists(file) ? File.ReadAllLines(file) : [];
        File.WriteAllLines(file, known.Select(Renewed).Union(faces));

        string Renewed(string row) => faces.Find(face => NameOf(face) == NameOf(row)) ?? row;
        static string NameOf(string row) => row.Split(',')[0];
    }
}
