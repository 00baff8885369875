using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>A shader program with named uniforms. Setting one that this quality compiles away does nothing.</summary>
sealed unsafe partial class GpuProgram : IDisposable
{
    readonly uint _id;
    readonly Dictionary<string, int> _locations = [];

    /// <param name="defines">Lines such as "#define TIER 2".</param>
    public GpuProgram(ContentFolder content, string vertex, string fragment, string defines)
    {
        fixed (byte* v = Source(content, vertex, defines), f = Source(content, fragment, defines))
            _id = Rlgl.LoadShaderCode((sbyte*)v, (sbyte*)f);
        if (_id == 0 || _id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException($"shaders {vertex} and {fragment} do not compile; raylib's log says where");
    }

    static byte[] Source(ContentFolder content, string file, string defines) => Encoding.UTF8.GetBytes($"#version 330\n{defines}\n{Read(content, file)}\0");

    static string Read(ContentFolder content, string file)
    {
        string text = content.Text("shaders/" + file) ?? throw new FormatException($"content/shaders/{file} is missing");
        return Include().Replace(text, include => Read(content, include.Groups[1].Value + ".glsl"));
    }

    [GeneratedRegex(@"#include (\w+)")]
    private static partial Regex Include();

    public void Use() => Rlgl.EnableShader(_id);

    public void Set(string name, float v) => Set(name, &v, ShaderUniformDataType.Float, 1);
    public void Set(string name, int v) => Set(name, &v, ShaderUniformDataType.Int, 1);
    public void Set(string name, Vector2 v) => Set(name, &v, ShaderUniformDataType.Vec2, 1);
    public void Set(string name, Vector3 v) => Set(name, &v, ShaderUniformDataType.Vec3, 1);
    public void Set(string name, Vector4 v) => Set(name, &v, ShaderUniformDataType.Vec4, 1);
    public void Set(string name, ReadOnlySpan<Vector4> v)
    {
        fixed (Vector4* p = v)
            Set(name, p, ShaderUniformDataType.Vec4, v.Length);
    }

    /// <summary>Sets a matrix. System.Numerics keeps row vectors, raylib's Matrix is stored the other way round: transpose.</summary>
    public void Set(string name, Matrix4x4 m)
    {
        if (At(name) is var at and >= 0)
            Rlgl.SetUniformMatrix(at, Matrix4x4.Transpose(m));
    }

    /// <summary>Binds a texture. Slot 0 belongs to raylib's own 2D drawing.</summary>
    public void Texture(string name, int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Rlgl.ActiveTextureSlot(0);
        Set(name, slot);
    }

    void Set(string name, void* value, ShaderUniformDataType type, int count)
    {
        if (At(name) is var at and >= 0)
            Rlgl.SetUniform(at, value, (int)type, count);
    }

    int At(string name)
    {
        if (_locations.TryGetValue(name, out int at))
            return at;

        fixed (byte* n = Encoding.UTF8.GetBytes(name + "\0"))
            at = Rlgl.GetLocationUniform(_id, (sbyte*)n);
        return _locations[name] = at;
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(_id);
}
