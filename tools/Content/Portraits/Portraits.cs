using Clankdown.Art;
using Clankdown.Desktop.Picture;

namespace Clankdown.Tools;

/// <summary>Pictures of robots with a transparent background: busts for cards, and whole figures.</summary>
static class Portraits
{
    public static IEnumerable<string> Busts(string[] words) => Save(new(words, "size robots"), figure: false);

    public static IEnumerable<string> Figures(string[] words) => Save(new(words, "size robots"), figure: true);

    static IEnumerable<string> Save(Arguments args, bool figure)
    {
        string place = args.Word(0, "a folder, or a picture for all on cards");
        Dictionary<string, Sitting> all = Sitting.ReadAll();
        string[] names = args.List("robots") ?? [.. all.Keys.Union(Cast.All)];
        bool onCards = place.EndsWith(".png", StringComparison.Ordinal);
        using PictureWindow window = new();
        using Gpu gpu = new(Cast.Folder);
        int height = (int)args.Number("size", figure ? 512 : 256);
        if (onCards)
            height = figure ? Card.Figure : Card.Portrait;
        using var studio = new Studio(gpu, height);
        Moves busts = Moves.OfStyle(Cast.Folder, "portrait");
        List<Card> cards = [];
        var faces = new List<string> { "robot,x,y,height" };
        foreach (var (name, robot) in names.Zip(Cast.Robots(names)))
        {
            Sitting sitting = all.TryGetValue(name, out var known) ? known : Sitting.Usual;
            Roster.Entry looks = Roster.Of(Cast.Folder)[name];
            (Fighter, PortraitCamera) Posed(Moves moves, string clip)
            {
                var fighter = new Fighter(robot, moves[clip], Post.InLine(0, facesLeft: false));
                for (int i = 0; i < 210; i++)
                    fighter.Step(1 / 60f);   // until loose parts are at rest
                return (fighter, new PortraitCamera(fighter, sitting, figure, studio.Aspect));
            }

            // A bust has a pose of its own; a whole figure stands in its guard, unless the fists hide the face.
            var (fighter, shot) = figure ? Posed(Moves.OfStyle(Cast.Folder, looks.Style), "stance") : Posed(busts, looks.Style);
            if (figure && shot.Hidden > 0)
                (fighter, shot) = Posed(busts, looks.Style);
            byte[] pixels = studio.Take(fighter, shot.View, figure ? 0.3f : 0.6f);
            float[] face = sitting.Face.Length == 3 ? sitting.Face : [shot.Face.X, shot.Face.Y, shot.FaceHeight];
            faces.Add(FormattableString.Invariant($"{name},{face[0]:0.000},{face[1]:0.000},{face[2]:0.000}"));
            if (onCards)
                cards.Add(new Card(robot.Name, looks.Grade, pixels, studio.Width, figure ? Card.Figure : Card.PortraitShown));
            else
                SmallPng.Save(Path.Combine(Directory.CreateDirectory(place).FullName, name + ".png"), pixels, studio.Width, studio.Height);
        }
        if (onCards)
            Card.SaveSheet(cards, place);
        else if (!figure)
            SaveFaces(Path.Combine(place, "faces.csv"), faces, keepsOthers: args.Has("robots"));
        return [];
    }

    static void SaveFaces(string file, List<string> faces, bool keepsOthers)
    {
        string[] known = keepsOthers && File.Exists(file) ? File.ReadAllLines(file) : [];
        File.WriteAllLines(file, known.Select(Renewed).Union(faces));

        string Renewed(string row) => faces.Find(face => NameOf(face) == NameOf(row)) ?? row;
        static string NameOf(string row) => row.Split(',')[0];
    }
}
