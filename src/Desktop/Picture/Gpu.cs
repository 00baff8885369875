using Clankdown.Art;
using Clankdown.Engine;
using Raylib_cs;
using Mesh = Clankdown.Art.Mesh;

namespace Clankdown.Desktop.Picture;

/// <summary>What stays on the graphics card whatever the tier: meshes and three computed textures. Counts what is drawn.</summary>
public sealed class Gpu(ContentFolder content) : IDisposable
{
    readonly Dictionary<Mesh, GpuMesh> _meshes = [];
    readonly uint _nothing = Rlgl.LoadVertexArray();

    internal readonly uint Wear = WearTexture.Load(), Reflections = ReflectionMap.Load(), Shapes = ShapeTexture.Load();

    public int DrawCalls { get; private set; }
    public int Triangles { get; private set; }

    internal void StartCounting() => DrawCalls = Triangles = 0;

    internal GpuProgram Program(string vertex, string fragment, string defines = "") => new(content, vertex, fragment, defines);

    /// <summary>Uploads a mesh when it is first drawn.</summary>
    internal void Draw(Mesh mesh)
    {
        if (!_meshes.TryGetValue(mesh, out GpuMesh? uploaded))
            _meshes[mesh] = uploaded = new GpuMesh(mesh);
        uploaded.Draw();
        Count(mesh.Triangles);
    }

    /// <summary>Runs the program in use on every pixel of the target.</summary>
    internal void DrawScreen()
    {
        Rlgl.EnableVertexArray(_nothing);
        Rlgl.DrawVertexArray(0, 3);
        Count(1);
    }

    internal void Count(int triangles)
    {
        DrawCalls++;
        Triangles += triangles;
    }

    /// <summary>For an arena or a robot that is not needed any more. Drawn again, it would simply be uploaded again.</summary>
    public void Forget(IEnumerable<Mesh> meshes)
    {
        foreach (Mesh mesh in meshes)
            if (_meshes.Remove(mesh, out GpuMesh? uploaded))
                uploaded.Dispose();
    }

    public void Dispose()
    {
        Forget([.. _meshes.Keys]);
        Rlgl.UnloadVertexArray(_nothing);
        Rlgl.UnloadTexture(Wear);
        Rlgl.UnloadTexture(Reflections);
        Rlgl.UnloadTexture(Shapes);
    }
}
