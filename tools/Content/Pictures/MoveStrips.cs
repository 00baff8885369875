using Clankdown.Art;
using Clankdown.Desktop.Picture;

namespace Clankdown.Tools;

/// <summary>Contact sheets of clips.</summary>
static class MoveStrips
{
    const int Columns = 6;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "on rival every far black");
        string whose = args.Word(0, "a style or robots"), file = args.Word(2, "the picture's file");
        string[] clips = args.Word(1, "the clips (lp1,hp3:14)").Split(',');
        string rival = args.Text("rival") ?? "kawaii";
        int every = (int)args.Number("every", 0);
        List<SheetCell?> cells = [];
        foreach (string who in whose == "all" ? Cast.All : whose.Split(','))
        {
            Moves moves = Cast.MovesOf(who);
            Robot robot = Cast.Robot(args.Text("on") ?? (Cast.All.Contains(who) ? who : "jackhammer"));
            foreach (string clip in clips)
            {
                string[] part = clip.Split(':');
                Practice practice = new(robot, Cast.Robot(rival), moves, part[0], args.Has("far") ? 1 : 0, Cast.Moves(rival));
                if (part.Length > 1)
                {
                    cells.Add(At(practice, Numeral.Read(part[1])));
                    continue;
                }
                cells.AddRange(Moments(practice.Movement, every).Select(frame => At(practice, frame)));
                while (cells.Count % Columns != 0)      // the next clip starts a new row
                    cells.Add(null);
            }
        }
        using PictureWindow window = new();
        using Gpu gpu = new(Cast.Folder);
        new ContactSheet(gpu, Columns, args.Has("black")).Save(cells, file);
        return [];
    }

    /// <summary>The frames to show: every n-th one or the keyframes, and in any case the blows.</summary>
    static IEnumerable<float> Moments(Movement clip, int every)
    {
        IEnumerable<float> frames = every > 0
            ? Enumerable.Range(0, (int)clip.Length / every + 1).Select(i => (float)i * every) : clip.Lines.Select(l => l.Frame);
        return frames.Concat(clip.Strikes.Select(s => s.Frame)).Distinct().Order();
    }

    static SheetCell At(Practice practice, float frame)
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
        return new SheetCell($"{me.Robot.Name} {practice.Movement.Name} {frame:0}{(hit ? " HIT" : "")}", middle, actors);
    }

    static SheetCell.Actor Actor(Fighter f, bool isRival) => new(f.Robot.Mesh(Detail.Bevelled), [.. f.Palette], f.Post.IsMirrored, isRival);
}
