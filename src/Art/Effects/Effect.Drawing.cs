/*
 * Turns the effect's current particles into quads, bands and point lights without changing their
 * state. Opaque pieces go through FindSolid, which lists them by index for sorting, and are then
 * drawn one at a time by Write; WriteLight draws the others and the ribbon. Those indices point
 * into _pieces, so they hold only until the next Step, which may remove particles.
 */
using System.Numerics;

namespace Clankdown.Art;

public sealed partial class Effect
{
    const float Shade = 1;              // metres; a particle this far behind a blow is a shade that darkens the background
    const float Steep = -0.35f;         // a camera that looks down by more than 20 degrees sees such a shade on the floor
    const float OverFloor = 0.05f;      // metres

    static readonly Vector3 ToLight = Vector3.Normalize(new(-0.34f, 0.80f, 0.78f));

    /// <summary>Opaque particles, such as debris, with their distance. They need depth sorting: the farthest is drawn first.</summary>
    internal void FindSolid(Vector3 eye, List<(float Far, Effect Of, int Piece)> to)
    {
        // Behind is added to the distance because Write pushes the piece that much farther from
        // the eye, unless it lays it on the floor.
        for (int i = 0; i < _pieces.Count; i++)
            if (_pieces[i].Layer.Solid > 0)
                to.Add(((Place(_pieces[i]) - eye).Length() + _pieces[i].Layer.Behind, this, i));
    }

    internal void FindLights(List<PointLight> to)
    {
        foreach (Particle p in _pieces)
        {
            Emitter l = p.Layer;
            if (l.Make == Make.Light)
                to.Add(new PointLight(Place(p), l.Color(p.Part) * l.Bright.At(p.Part, p.Chance), l.Size.At(p.Part, p.Chance)));
        }
    }

    internal void WriteLight(Quads to)
    {
        for (int i = 0; i < _pieces.Count; i++)
            if (_pieces[i].Layer.Solid == 0)
                Write(to, i);
        if (recipe.Ribbon is { } ribbon)
            WriteRibbon(to, ribbon);
    }

    /// <summary>
    /// Held layers store places relative to Middle and so follow the bone or projectile; the others
    /// store world places. This flag belongs to the emitter and is not the effect's IsHeld.
    /// </summary>
    Vector3 Place(in Particle p) => p.Layer.Held ? Middle + p.At : p.At;

    internal void Write(Quads to, int piece)
    {
        Particle p = _pieces[piece];
        Emitter l = p.Layer;
        if (l.Make == Make.Light)
            return;

        float t = p.Part, size = l.Size.At(t, p.Chance), alpha = l.Alpha.At(t, p.Chance);
        if (size <= 0 || alpha <= 0)
            return;

        Vector3 color = l.Color(t) * l.Bright.At(t, p.Chance);
        Vector3 at = Place(p), sight = Vector3.Normalize(at - to.View.Eye);
        bool lies = l.Behind > Shade && sight.Y < Steep;                // upright, it would be cut off by the floor
        // Follows the line of sight down to just over the floor: from a height of 1.05 with
        // sight.Y = -0.5 that is 1 / 0.5 = 2 metres. The test for Steep keeps the divisor away
        // from zero.
        float behind = lies ? (at.Y - OverFloor) / -sight.Y : l.Behind;
        Vector3 shift = sight * behind;
        // Pushed 2 metres back from a distance of 4, it grows by half.
        size *= 1 + behind / (at - to.View.Eye).Length();               // looks as large on the screen as before
        at += shift;
        var body = new QuadBody(l.Worn.At(t, p.Chance), l.Solid, l.Lit);
        switch (l.Make)
        {
            case Make.Sparks:
                // Limited by the age, so that a young spark's streak doesn't reach far back beyond
                // its start; the extra 0.01 gives a new one some length.
                float seconds = MathF.Min(l.Long.At(t, p.Chance), p.Age + 0.01f);       // of its path that are visible
                to.Streak(at - p.Speed * seconds, at, size, color, alpha, body);
                break;
            case Make.Lines:
                // Other equals At when the recipe gave the line neither length nor rise; it then
                // ends at the target, wherever that is now. The comparison is exact, so this holds
                // only while At stays unmoved.
                Vector3 end = p.Other == p.At ? target.Now + shift : at + p.Other - p.At;
                WriteLine(to, at, end, l.Sag.At(t, p.Chance), size, l.Kind, color, alpha, body);
                break;
            case Make.Arcs:
                WriteArc(to, at, at + p.Other - p.At, size, color, alpha, (int)(p.Chance * 9999));
                break;
            default:
                WriteShape(to, p, at, size, color, alpha, body, lies);
                break;
        }
    }

    void WriteShape(Quads to, in Particle p, Vector3 at, float size, Vector3 color, float alpha, QuadBody body, bool lies)
    {
        Emitter l = p.Layer;
        Vector3 x, y;
        float turn = p.Turn;
        switch (lies ? Stand.Flat : l.Stand)
        {
            case Stand.Flat:
                (x, y) = (Vector3.UnitX, -Vector3.UnitZ);
                break;
            case Stand.Across:
                // Faces along the blow but leans towards the eye, so that it isn't seen edge-on
                // from the side.
                Vector3 normal = Vector3.Normalize(direction + Vector3.Normalize(to.View.Eye - at) * 0.55f);
                x = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, normal));
                y = Vector3.Cross(normal, x);
                break;
            case Stand.Tumbling:
                // Chance gives each piece its own starting angle. The rotation already contains
                // the turn, which is therefore set to 0 so that it isn't applied again below.
                var q = Quaternion.CreateFromAxisAngle(p.Other, turn + p.Chance * MathF.Tau);
                x = Vector3.Transform(Vector3.UnitX, q);
                y = Vector3.Transform(Vector3.UnitY, q);
                turn = 0;
                float facing = MathF.Abs(Vector3.Dot(Vector3.Cross(x, y), ToLight));
                // Both faces count alike. The high power keeps the flash short: the factor is 4.1
                // at facing 1, but only about 1.15 at 0.9.
                color *= 0.3f + 0.8f * facing + 3 * MathF.Pow(facing, 30);        // flashes when it mirrors the lamp
                break;
            default:
                (x, y) = (to.View.Right, to.View.Up);
                // Adds the angle of the blow as it appears on the screen, so x points along it.
                if (l.Stand == Stand.Along)
                    turn += MathF.Atan2(Vector3.Dot(direction, y), Vector3.Dot(direction, x));
                break;
        }
        if (turn != 0)
        {
            var (sin, cos) = MathF.SinCos(turn);
            (x, y) = (x * cos + y * sin, y * cos - x * sin);
        }
        x *= size;
        // Here Long is the ratio of height to width, while for sparks it is seconds. Size is half
        // the width, as the corners lie at plus and minus x and y.
        y *= size * l.Long.At(p.Part, p.Chance);
        // Chance is below 1, so this adds 0, 1 or 2: the two kinds after Puff in the enum must be
        // puffs, too.
        QuadKind kind = l.Kind == QuadKind.Puff ? l.Kind + (int)(p.Chance * 2.99f) : l.Kind;       // no two puffs alike
        to.Add(at - x - y, at + x - y, at + x + y, at - x + y, kind, color, alpha, body);
    }

    /// <summary>A tight line is one piece; a slack one hangs in a curve.</summary>
    void WriteLine(Quads to, Vector3 from, Vector3 end, float sag, float width, QuadKind kind, Vector3 color, float alpha, QuadBody body)
    {
        const float Peak = 27 / 4f;         // scales the highest value of t(1-t)², which is at a third of the line, to 1
        int parts = sag == 0 ? 1 : 12;
        Vector3 last = from;
        for (int i = 1; i <= parts; i++)
        {
            float t = i / (float)parts;
            // The slack bows along the blow, not downwards. The factor is 0 at t = 1, so the line
            // still meets its end, and the bow reaches "sag" at a third of the way.
            Vector3 next = Vector3.Lerp(from, end, t) + direction * (sag * Peak * t * (1 - t) * (1 - t));
            to.Band(last, next, width, width, kind, color, alpha, alpha, body);
            last = next;
        }
    }

    /// <summary>A lightning bolt that changes its path 24 times a second, with one branch.</summary>
    void WriteArc(Quads to, Vector3 from, Vector3 end, float width, Vector3 color, float alpha, int seed)
    {
        const int Parts = 8;
        float length = (end - from).Length();
        // The first term is a multiple of 4, so the branch depends on the seed alone: it leaves
        // after the same part, from 2 to 5, for the arc's whole life.
        int tick = (int)(Age * 24) * 16 + seed, branch = 2 + tick % 4;
        Vector3 at = from;
        for (int i = 1; i <= Parts; i++)
        {
            // Widest near the middle, 0.155 of the length at t = 0.5, and 0 at the last part, so
            // the bolt ends exactly at its end.
            float t = i / (float)Parts, wild = length * 0.42f * t * (1 - t) + (i < Parts ? length * 0.05f : 0);
            Vector3 Off(int s) => new(Noise.Hash(i, tick, s) - 0.5f, Noise.Hash(i, tick, s + 1) - 0.5f, Noise.Hash(i, tick, s + 2) - 0.5f);
            Vector3 next = Vector3.Lerp(from, end, t) + Off(1) * (wild * 2);
            float thick = width * (1.15f - t * 0.8f);
            // Each band runs 6% past its joint to cover the gap at the bend.
            to.Band(at, next + (next - at) * 0.06f, thick, thick, QuadKind.Line, color, alpha, alpha);
            if (i == branch)
                to.Band(next, next + Off(5) * (length * 0.9f), thick * 0.6f, 0, QuadKind.Line, color, alpha * 0.8f, 0);
            at = next;
        }
    }

    /// <summary>A smooth ribbon along the path of the bone.</summary>
    void WriteRibbon(Quads to, Emitter l)
    {
        const int Parts = 3;
        float life = l.Life.Most;
        // Beyond either end of the path the end point repeats, so the curve has its four points
        // there, too.
        Vector3 At(int i) => _path[Math.Clamp(i, 0, _path.Count - 1)].At;
        for (int i = 0; i + 1 < _path.Count; i++)
        {
            // Points less than about 3 mm apart give no band, as when the bone rests.
            if ((At(i + 1) - At(i)).LengthSquared() < 1e-5f)
                continue;
            Vector3 from = At(i);
            for (int k = 1; k <= Parts; k++)
            {
                // Age as a share of the ribbon's life, blended between both points so that width
                // and colour change smoothly. The curves are read with chance 0, which picks the
                // low end of a range.
                float Part(int n) => Math.Clamp(float.Lerp(_path[i].Age, _path[i + 1].Age, n / (float)Parts) / life, 0, 1);
                Vector3 next = Between(At(i - 1), At(i), At(i + 1), At(i + 2), k / (float)Parts);
                float a = Part(k - 1), b = Part(k);
                to.Band(from, next, l.Size.At(a, 0), l.Size.At(b, 0), QuadKind.Line, l.Color(b) * l.Bright.At(b, 0),
                    l.Alpha.At(a, 0), l.Alpha.At(b, 0), new(l.Worn.At(b, 0), l.Solid, 0));
                from = next;
            }
        }
    }

    /// <summary>
    /// A Catmull-Rom spline: t = 0 gives a and t = 1 gives b, so neighbouring stretches meet
    /// without a kink.
    /// </summary>
    static Vector3 Between(Vector3 before, Vector3 a, Vector3 b, Vector3 after, float t) =>
        0.5f * (2 * a + (b - before) * t + (2 * before - 5 * a + 4 * b - after) * (t * t) + (3 * a - before - 3 * b + after) * (t * t * t));
}
