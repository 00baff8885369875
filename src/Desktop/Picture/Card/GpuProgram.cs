using System.Numerics;
using System.Text;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>A shader program, a vertex shader and a fragment shader, with named uniforms. Setting one that this quality compiles away does nothing.</summary>
sealed unsafe class GpuProgram : IDisposable
{
    const string Plain = "#version 330\nuniform sampler2D picture; out vec4 color; void main() { color = texelFetch(picture, ivec2(gl_FragCoord.xy), 0); }";

    const string Nowhere = "#version 330\nvoid main() { gl_Position = vec4(2.0, 2.0, 2.0, 1.0); }";

    readonly uint _id;
    readonly Dictionary<string, int> _locations = [];

    /// <summary>Compiles the shaders. If one has an error, that is logged, and a plain shader takes its place.</summary>
    /// <param name="defines">Lines such as "#define TIER 2".</param>
    public GpuProgram(ContentFolder content, string vertex, string fragment, string defines)
    {
        ShaderSource corners = new(content, vertex, defines), colours = new(content, fragment, defines);
        uint made = 0;
        List<string> messages = [];
        LibraryLog.Listen(messages.Add, () => made = Compile(corners.Text, colours.Text));
        _id = made;
        if (_id != 0)
            return;

        ShaderSource wrong = messages.Exists(message => message.Contains("compile vertex")) ? corners : colours;
        string mistake = wrong.Find(messages) ?? $"content/shaders/{fragment}: {string.Join(' ', messages)}";
        Log.Error(mistake);
        _id = Compile(corners.Text, Plain);
        if (_id == 0)
            _id = Compile(Nowhere, Plain);
        if (_id == 0)
            throw new InvalidOperationException(mistake);
    }

    /// <summary>Returns 0 if there is an error: Raylib then returns its default shader.</summary>
    static uint Compile(string vertex, string fragment)
    {
        fixed (byte* v = Encoding.UTF8.GetBytes(vertex + '\0'), f = Encoding.UTF8.GetBytes(fragment + '\0'))
        {
            uint made = Rlgl.LoadShaderCode((sbyte*)v, (sbyte*)f);
            return made == Rlgl.GetShaderIdDefault() ? 0 : made;
        }
    }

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

    /// <summary>Sets a matrix. Raylib stores matrices by columns, System.Numerics by rows.</summary>
    public void Set(string name, Matrix4x4 m)
    {
        int at = At(name);
        if (at >= 0)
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
        int at = At(name);
        if (at >= 0)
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
