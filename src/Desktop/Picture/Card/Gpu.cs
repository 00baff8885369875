using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Raylib_cs;
using Mesh = Clankdown.Art.Mesh;

namespace Clankdown.Desktop.Picture;

/// <summary>GPU resources that do not depend on the quality: shader programs, meshes and computed textures. Counts the draw calls.</summary>
/// <param name="takesMeshes">Whether to free each mesh in main memory once it is uploaded.</param>
public sealed class Gpu(ContentFolder content, bool takesMeshes = false) : IDisposable
{
    const int HideFront = 0, HideBack = 1;

    readonly Dictionary<Mesh, GpuMesh> _meshes = [];
    readonly Dictionary<(string, string, string), GpuProgram> _programs = [];
    readonly uint _nothing = Rlgl.LoadVertexArray();

    internal readonly MadeTexture Wear = WearTexture.Load(), Reflections = ReflectionMap.Load(), Shapes = ShapeTexture.Load();

    /// <summary>Whether all textures are computed: otherwise the first frame has to wait for them.</summary>
    internal bool IsReady => Textures.All(texture => texture.IsReady);

    IEnumerable<MadeTexture> Textures => [Wear, Reflections, Shapes];

    public int DrawCalls { get; private set; }
    public int Triangles { get; private set; }

    internal void StartCounting() => DrawCalls = Triangles = 0;

    /// <summary>A shader program, compiled when it is first used.</summary>
    internal GpuProgram Program(string vertex, string fragment, string defines = "")
    {
        if (!_programs.TryGetValue((vertex, fragment, defines), out GpuProgram? known))
            _programs[(vertex, fragment, defines)] = known = new(content, vertex, fragment, defines);
        return known;
    }

    /// <summary>Uploads a mesh to the graphics card, unless it is there already.</summary>
    GpuMesh Upload(Mesh mesh)
    {
        if (_meshes.TryGetValue(mesh, out GpuMesh? known))
            return known;

        _meshes[mesh] = known = new GpuMesh(mesh);
        if (takesMeshes)
            mesh.Free();
        return known;
    }

    /// <summary>Draws a robot with the current program.</summary>
    /// <param name="mirrored">Whether it is drawn in the floor's reflection. The right fighter is always a mirror image.</param>
    internal void Draw(GpuProgram p, Fighter fighter, Detail detail, bool mirrored = false)
    {
        p.Set("bones", fighter.Palette);
        Mirror(fighter.Post.IsMirrored != mirrored);
        Detail known = fighter.Robot.Has(detail) ? detail : Detail.Bare;
        Draw(fighter.Robot.Mesh(known));
        foreach (Prop thing in fighter.Things)
            Draw(fighter.Robot.Mesh(thing, known));
        Mirror(mirrored);
    }

    /// <summary>Draws scenery with the current program.</summary>
    internal void Draw(GpuProgram p, IEnumerable<Mesh> scenery, ReadOnlySpan<Vector4> bones)
    {
        p.Set("bones", bones);
        foreach (Mesh mesh in scenery)
            Draw(mesh);
    }

    /// <summary>Back-face culling: in a mirrored space the winding of all triangles is reversed.</summary>
    internal static void Mirror(bool on) => Rlgl.SetCullFace(on ? HideFront : HideBack);

    /// <summary>Runs the current program on every pixel of the target (a full-screen pass).</summary>
    internal void DrawScreen()
    {
        Rlgl.EnableVertexArray(_nothing);
        Rlgl.DrawVertexArray(0, 3);
        Count(1);
    }

    void Draw(Mesh mesh)
    {
        GpuMesh uploaded = Upload(mesh);
        uploaded.Draw();
        Count(uploaded.Triangles);
    }

    internal void Count(int triangles)
    {
        DrawCalls++;
        Triangles += triangles;
    }

    /// <summary>Frees the meshes of an arena or a robot that is not needed any more.</summary>
    public void Forget(IEnumerable<Mesh> meshes)
    {
        foreach (Mesh mesh in meshes)
            if (_meshes.Remove(mesh, out GpuMesh? uploaded))
                uploaded.Dispose();
    }

    public void Dispose()
    {
        Forget([.. _meshes.Keys]);
        foreach (GpuProgram program in _programs.Values)
            program.Dispose();
        Rlgl.UnloadVertexArray(_nothing);
        foreach (MadeTexture texture in Textures)
            texture.Dispose();
    }
}
