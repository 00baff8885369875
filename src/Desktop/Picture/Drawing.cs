using System.Numerics;
using Clankdown.Art;
using Raylib_cs;
using Mesh = Clankdown.Art.Mesh;

namespace Clankdown.Desktop.Picture;

/// <summary>Draws robots and scenery with whatever program is in use.</summary>
static class Drawing
{
    const int HideFront = 0, HideBack = 1;

    /// <summary>A mirrored space shows the other side of all triangles.</summary>
    public static void Mirrored(bool on) => Rlgl.SetCullFace(on ? HideFront : HideBack);

    /// <summary>"mirrored": in the floor. The right fighter is a mirror image himself.</summary>
    public static void Draw(this Gpu gpu, GpuProgram p, Fighter fighter, Detail detail, bool mirrored = false)
    {
        p.Set("bones", fighter.Palette);
        Mirrored(fighter.Post.IsMirrored != mirrored);
        gpu.Draw(fighter.Robot.Mesh(detail));
        foreach (Prop thing in fighter.Things)
            gpu.Draw(fighter.Robot.Mesh(thing, detail));
        Mirrored(mirrored);
    }

    /// <param name="from">Of each mesh: 0 is its first triangle, 1 its last.</param>
    public static void Draw(this Gpu gpu, GpuProgram p, IEnumerable<Mesh> scenery, ReadOnlySpan<Vector4> bones, float from = 0, float to = 1)
    {
        p.Set("bones", bones);
        foreach (Mesh mesh in scenery)
            gpu.Draw(mesh, from, to);
    }
}
