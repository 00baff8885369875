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
    FloorLight? _floorLight;

    internal readonly MadeTexture Wear = WearTexture.Load(), Reflections = ReflectionMap.Load(), Shapes = ShapeTexture.Load();

    internal FloorLight FloorLight => _floorLight ??= new();

    internal IEnumerable<MadeTexture> Textures => [Wear, Reflections, Shapes];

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

    /// <summary>Uploads a mesh to the graphics card; false if it is there already.</summary>
    internal bool Upload(Mesh mesh)
    {
        if (_meshes.ContainsKey(mesh))
            return false;

        _meshes[mesh] = new GpuMesh(mesh);
        if (takesMeshes)
            mesh.Free();
        return true;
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
    /// <param name="from">The part of each mesh to draw: 0 is its first triangle, 1 its last.</param>
    internal void Draw(GpuProgram p, IEnumerable<Mesh> scenery, ReadOnlySpan<Vector4> bones, float from = 0, float to = 1)
    {
        p.Set("bones", bones);
        foreach (Mesh mesh in scenery)
            Draw(mesh, from, to);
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

    void Draw(Mesh mesh, float from = 0, float to = 1)
    {
        Upload(mesh);
        GpuMesh uploaded = _meshes[mesh];
        (int first, int end) = ((int)(uploaded.Triangles * from), (int)(uploaded.Triangles * to));
        uploaded.Draw(first, end - first);
        Count(end - first);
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
        _floorLight?.Dispose();
        foreach (MadeTexture texture in Textures)
            texture.Dispose();
    }
}
