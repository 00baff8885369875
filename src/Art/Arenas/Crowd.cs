/*
 * Turns one recipe line into rows of standing figures, written straight into the mesh being built.
 * Build reads the options first, then walks each row from one end point to the other. A seed made
 * from index and position drives height, sway and cloth, and Figure.Stand picks optional outlines
 * with it.
 */
using System.Numerics;

namespace Clankdown.Art;

/// <summary>Rows of spectators, no two alike. They become part of the arena's mesh: there is no instancing.</summary>
public static class Crowd
{
    const float RimLight = 0.6f;

    // crowd FIGURE at x y z to x y z [rows n up back] [step s] cloth COLOURS... rim COLOUR glow [cheer 0..1] [size s]
    public static void Build(MeshBuilder to, Line line, Figure figure, Matrix4x4 here, Func<string, Surface> material)
    {
        Vector3 from = line.Vector("at"), end = line.Vector("to");
        int rows = line.Has("rows") ? line.Count(0, "rows") : 1;
        Vector3 back = line.Has("rows") ? new Vector3(0, line.Number(1, "rows"), -line.Number(2, "rows")) : Vector3.Zero;
        float step = line.Number("step", 0.45f), cheer = line.Number("cheer", 1), size = line.Number("size", 1);
        var cloth = Enumerable.Range(0, line.Length("cloth")).Select(i => line.Rgb(i, "cloth")).ToArray();
        if (cloth.Length == 0)
            throw line.Error("'cloth' needs at least one colour");

        var (r, g, b) = line.Rgb(0, "rim");
        // A 10 m row at step 0.45 gives 22 places; a row shorter than one step still gets one
        // figure.
        int count = Math.Max(1, (int)((end - from).Length() / step));
        for (int row = 0; row < rows; row++)
            for (int i = 0; i < count; i++)
            {
                int seed = i * 7 + row * 131 + (int)((from.X + here.M41) * 10) + (int)((from.Z + here.M43) * 17);
                float jitter = Noise.Hash(i, row, seed) - 0.5f;
                // Odd rows shift by 0.4 of a place, so figures don't line up behind those in
                // front.
                float along = (i + 0.5f + jitter * 0.5f + row % 2 * 0.4f) / count;
                Vector3 at = Vector3.Lerp(from, end, along) + back * (row + jitter * 0.2f);
                float height = size * (0.92f + 0.18f * Noise.Hash(seed, 4, 9));
                // Scaling comes first, about the figure's own origin, so height does not move its
                // place.
                Matrix4x4 place = Matrix4x4.CreateScale(height) * Matrix4x4.CreateTranslation(at) * here;

                // Only cheer 0 gives 0; otherwise sway starts at 1.
                int sway = cheer == 0 ? 0 : 1 + (int)(Noise.Hash(seed, 2, 9) * 250 * cheer);
                var (cr, cg, cb) = cloth[(int)(Noise.Hash(seed, 5, 9) * cloth.Length)];
                var body = new Surface(cr, cg, cb, cr / 765f, cg / 765f, cb / 765f, Sway: sway);
                var rim = new Surface(r, g, b, 0, 0, 0, Glow: line.Number(1, "rim") * RimLight, Sway: sway);
                figure.Stand(to, place, body, rim, material, seed);
            }
    }
}
