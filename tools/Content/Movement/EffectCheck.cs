/*
 * Simulates effects in a bout between two dummy robots, at 60 steps a second, and collects what
 * goes wrong. Find builds the bout and starts PlayAll, which hands each new combination of recipe,
 * dose and family to Play. Faults gather in a sorted set, so equal messages appear once and their
 * order does not depend on the order of playing. A FormatException becomes a fault too, and the
 * remaining effects still play.
 */
using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Plays every effect of names.txt, for all families of robots, and finds those that do not end or cannot be drawn.</summary>
sealed class EffectCheck(EffectBook book, Fighter me)
{
    const float Tail = 3.5f;                            // seconds after its last particle until an effect has to end

    readonly Quads _quads = new();
    readonly SortedSet<string> _faults = [];
    readonly HashSet<(string, Dose)> _done = [];

    /// <summary>Returns the mistakes, each with file and line.</summary>
    public static IEnumerable<string> Find()
    {
        Robot[] pair = [Cast.Dummy("jackhammer"), Cast.Dummy("kawaii")];
        Bout bout = new(pair[0], Cast.Moves("jackhammer"), pair[1], Cast.Moves("kawaii"), Bout.RestDistance(pair[0], pair[1]));
        EffectCheck check = new(Cast.Effects, bout.Fighters[0]);
        check.PlayAll();
        return check._faults;
    }

    void PlayAll()
    {
        foreach (EffectBook.Entry entry in book.Entries)
            foreach (string family in entry.Dose.Colours == "" ? EffectBook.Families : [""])
                try
                {
                    // An entry without colours plays once per family, and the family takes the
                    // place of the colours in the key. Names that share recipe, dose and family
                    // play only once.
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
        // Caps long effects: one that lasts 10 seconds plays for 2, and must be over by the
        // recipe's End + 2 + 3.5 seconds.
        float lasts = MathF.Min(entry.Lasts, 2), time = 0, end = book.RecipeOf(entry, family).End + lasts + Tail;
        effects.Play(entry.Name, Spot.In(at), me, null, lasts);
        for (; effects.Running > 0; time += 1 / 60f)
        {
            if (time > end)
            {
                _faults.Add(entry.Line.Error($"{entry.Name} does not end").Message);
                return;
            }
            _quads.Begin(Viewpoint.Fight.View(16 / 9f));
            effects.Write(_quads, [], halos: false);
            if (_quads.Count == Quads.Capacity)
            {
                _faults.Add(entry.Line.Error($"{entry.Name} has more than {Quads.Capacity} pieces, which is all that the game can draw").Message);
                return;
            }
            effects.Step(1 / 60f);
        }
    }
}
