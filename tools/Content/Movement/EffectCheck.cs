using System.Globalization;
using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Plays every effect of names.txt, in the colours of all families that it can have. Needs no window.</summary>
sealed class EffectCheck(EffectBook book, Fighter me)
{
    const float Tail = 3.5f;                            // seconds after the last start in which an effect has to be gone
    const int MostQuads = 700;
    const float Frames = 3 / 30f, Fist = 0.2f, MostHidden = 0.5f;       // a blow may hide a fist or a face, but only for three frames

    readonly Quads _quads = new();
    readonly SortedSet<string> _faults = [];
    readonly HashSet<(string, Dose)> _done = [];
    (int Quads, string Name) _largest;
    (float Hidden, string Name) _thickest;

    /// <summary>What is wrong, each with file and line.</summary>
    public IReadOnlyCollection<string> Faults => _faults;

    public string Summary => string.Create(CultureInfo.InvariantCulture,
        $"{book.Entries.Count} names, {_done.Count} different effects, {_faults.Count} faults; "
        + $"most quads: {_largest.Quads} ({_largest.Name}); after three frames a blow hides at most {_thickest.Hidden:0%} of a fist ({_thickest.Name})");

    public static IEnumerable<string> Run(string[] words)
    {
        Robot[] pair = Cast.Robots(["jackhammer", "kawaii"]);
        Bout bout = new(pair[0], Cast.Moves("jackhammer"), pair[1], Cast.Moves("kawaii"), Bout.RestDistance(pair[0], pair[1]));
        EffectCheck check = new(Cast.Effects, bout.Fighters[0]);
        check.PlayAll();
        Console.WriteLine(check.Summary);
        return check.Faults;
    }

    public void PlayAll()
    {
        foreach (EffectBook.Entry entry in book.Entries)
            foreach (string family in entry.Dose.Colours == "" ? EffectBook.Families : [""])
                try
                {
                    if (_done.Add((entry.Recipe, entry.Dose with { Colours = entry.Dose.Colours + family })))
                        Play(entry, family);
                }
                catch (FormatException e)
                {
                    _faults.Add(e.Message);
                }
        foreach (string recipe in book.Unused())
            _faults.Add($"{recipe}.txt: no name leads to it");
    }

    void Play(EffectBook.Entry entry, string family)
    {
        var effects = new FightEffects(book);
        me.Family = family;
        Vector3 at = me.Rival!.Joint(Rig.Chest);
        bool blow = entry.Recipe is "hit" or "thud" or "guard";
        float lasts = MathF.Min(entry.Lasts, 2), time = 0, end = book.RecipeOf(entry, family).End + lasts + Tail;
        effects.Play(entry.Name, Spot.In(at), me, null, lasts);
        for (int most = 0; effects.Running > 0; time += 1 / 60f)
        {
            if (time > end)
            {
                _faults.Add(entry.Line.Error($"{entry.Name} does not end").Message);
                return;
            }
            _quads.Begin(Viewpoint.Fight.View(16 / 9f));
            effects.Write(_quads, [], halos: false);
            most = Math.Max(most, _quads.Count);
            if (most > _largest.Quads)
                _largest = (most, $"{entry.Name} {family}");
            if (most > MostQuads)
            {
                _faults.Add(entry.Line.Error($"{entry.Name} has {most} pieces in one picture; {MostQuads} are enough").Message);
                return;
            }
            if (blow && time > Frames - 0.01f && time < 0.5f && (int)(time * 60 + 0.5f) % 3 == 0)
            {
                float hidden = Hidden(at);
                if (hidden > _thickest.Hidden)
                    _thickest = (hidden, $"{entry.Name} {family}");
                if (hidden > MostHidden)
                    _faults.Add(entry.Line.Error(FormattableString.Invariant($"{entry.Name} {family} hides {hidden:0%} of a fist for more than three frames")).Message);
            }
            effects.Step(1 / 60f);
        }
    }

    /// <summary>How much of a fist at this place is hidden by bodies and glare.</summary>
    float Hidden(Vector3 at)
    {
        const int Grid = 9;
        float sum = 0;
        View view = _quads.View;
        for (int i = 0; i < Grid * Grid; i++)
        {
            var spot = new Vector2(i % Grid, i / Grid) / (Grid - 1) * 2 - Vector2.One;
            Vector3 way = at + (view.Right * spot.X + view.Up * spot.Y) * Fist - view.Eye;
            float seen = 1, glare = 0;
            for (int q = 0; q < _quads.Count; q++)
            {
                QuadVertex a = _quads.Vertices[q * 4], b = _quads.Vertices[q * 4 + 1], d = _quads.Vertices[q * 4 + 3];
                if ((QuadKind)a.Kind < QuadKind.Star)
                    continue;
                Vector3 x = b.Pos - a.Pos, y = d.Pos - a.Pos, normal = Vector3.Cross(x, y);
                Vector3 hit = view.Eye + way * (Vector3.Dot(a.Pos - view.Eye, normal) / Vector3.Dot(way, normal)) - a.Pos;
                var uv = new Vector2(Vector3.Dot(hit, x) / x.LengthSquared(), Vector3.Dot(hit, y) / y.LengthSquared());
                if (uv.X is not (> 0 and < 1) || uv.Y is not (> 0 and < 1) || (a.Pos - view.Eye).Length() > way.Length() + 0.6f)
                    continue;
                Vector3 shape = QuadShapes.Paint((QuadKind)a.Kind, uv * 2 - Vector2.One);
                float there = shape.X * Math.Clamp((shape.Y - a.Body.X) * 7 + 0.9f, 0, 1) * a.Color.W;
                seen *= 1 - there * a.Body.Y;
                glare += there * (a.Color.X + a.Color.Y + a.Color.Z) / 3;
            }
            sum += 1 - seen * Math.Clamp(1.5f - glare, 0, 1);
        }
        return sum / (Grid * Grid);
    }
}
