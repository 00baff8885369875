using Clankdown.Art;
using Clankdown.Desktop.Picture;

namespace Clankdown.Tools;

/// <summary>Contact sheets of clips, and of all robots.</summary>
static class MoveStrips
{
    public static IEnumerable<string> Clips(string[] words)
    {
        Arguments args = new(words, "on rival columns every far black");
        string who = args.Word(0, "a style or robot"), file = args.Word(2, "the picture's file");
        Moves moves = Cast.MovesOf(who);
        Robot robot = Cast.Robot(args.Text("on") ?? (Cast.All.Contains(who) ? who : "jackhammer"));
        string rival = args.Text("rival") ?? "kawaii";
        int columns = (int)args.Number("columns", 6), every = (int)args.Number("every", 0);
        List<SheetCell?> cells = [];
        foreach (string name in args.Word(1, "the clips (lp1,hp3:14)").Split(','))
        {
            string[] part = name.Split(':');
            Practice practice = new(robot, Cast.Robot(rival), moves, part[0], args.Has("far") ? 1 : 0, Cast.Moves(rival));
            if (part.Length > 1)
            {
                cells.Add(At(practice, Numeral.Read(part[1])));
                continue;
            }
            cells.AddRange(Moments(practice.Movement, every).Select(frame => At(practice, frame)));
            while (cells.Count % columns != 0)      // the next clip starts a new row
                cells.Add(null);
        }
        return Save(cells, columns, args.Has("black"), file);
    }

    public static IEnumerable<string> Roster(string[] words)
    {
        Arguments args = new(words, "robots columns black");
        string[] names = args.List("robots") ?? [.. Cast.All];
        SheetCell[] cells = [.. Cast.Robots(names).Zip(names, (robot, name) => At(new Practice(robot, robot, Cast.Moves(name), "stance"), 14, name))];
        return Save(cells, (int)args.Number("columns", 8), args.Has("black"), args.Word(0, "the picture's file"));
    }

    static IEnumerable<string> Save(IReadOnlyList<SheetCell?> cells, int columns, bool black, string file)
    {
        using PictureWindow window = new();
        using Gpu gpu = new(Cast.Folder);
        new ContactSheet(gpu, columns, black).Save(cells, file);
        return [];
    }

    /// <summary>The frames to show: every n-th one or the keyframes, and in any case the blows.</summary>
    static IEnumerable<float> Moments(Movement clip, int every)
    {
        IEnumerable<float> frames = every > 0
            ? Enumerable.Range(0, (int)clip.Length / every + 1).Select(i => (float)i * every) : clip.Lines.Select(l => l.Frame);
        return frames.Concat(clip.Strikes.Select(s => s.Frame)).Distinct().Order();
    }

    static SheetCell At(Practice practice, float frame, string? text = null)
    {
        while (practice.Running && practice.Me.Frame < frame - 0.25f)
            practice.Step();
        Fighter me = practice.Me, rival = practice.Rival;
        float middle = (me.Joint(Rig.Pelvis).X + me.Joint(Rig.Head).X) / 2;
        List<SheetCell.Actor> actors = [Actor(me, isRival: false)];
        if (practice.WithRival)
        {
            middle += Math.Clamp((rival.Joint(Rig.Pelvis).X - middle) / 2, -0.8f, 0.8f);
            actors.Add(Actor(rival, isRival: true));
        }
        bool hit = practice.Movement.Strikes.Exists(s => s.Frame == frame);
        return new SheetCell(text ?? $"{practice.Movement.Name} {frame:0}{(hit ? " HIT" : "")}", middle, actors);
    }

    static SheetCell.Actor Actor(Fighter f, bool isRival) => new(f.Robot.Mesh(Detail.Bevelled), [.. f.Palette], f.Post.IsMirrored, isRival);
}
