using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>Draws a fight in its arena, one render pass after the other. A renderer has one quality and one size; creating it takes some milliseconds.</summary>
public sealed class Renderer : IDisposable
{
    const float FinePixels = 1080, Finest = 1.5f;       // lines that high quality draws, even in a smaller window, up to this multiple of its own (supersampling)

    readonly Gpu _gpu;
    readonly Quality _tier;
    readonly int _width, _height;
    readonly GpuProgram _robot, _glow, _final;
    readonly Func<float, Target> _makePicture;
    readonly Shadows _shadows;
    readonly Lighting _lighting;
    readonly Ground _ground;
    readonly Scenery _scenery;
    readonly Veil? _veil;
    readonly AntiAliasing? _smoothing;
    readonly Quads _quads = new();
    readonly QuadBatch _quadBatch = new();

    Target? _made;
    float _share = 1;

    /// <summary>The strength of film grain; 0 for images that are compared or saved.</summary>
    public float Grain = 0.012f;

    /// <param name="scale">Supersampling: a factor for the resolution; above 1 for screenshots.</param>
    public Renderer(Gpu gpu, Quality tier, int width, int height, Vector2 scale)
    {
        (_gpu, _tier, _width, _height) = (gpu, tier, width, height);
        PixelFormat format = tier == Quality.Low ? PixelFormat.UncompressedR8G8B8A8 : PixelFormat.UncompressedR16G16B16A16;     // HDR
        GpuProgram Program(string vertex, string fragment) => gpu.Program(vertex, fragment, Defines(tier));
        if (tier == Quality.High)
            scale *= Math.Clamp(FinePixels / (height * MathF.Min(scale.Y, 1)), 1, Finest);
        Target Sized(float share, bool depth) => new((int)(width * share * scale.X), (int)(height * share * scale.Y), format, depth);
        _robot = Program("solid.vs", "robot.fs");
        _glow = Program("glow.vs", "glow.fs");
        _final = Program("screen.vs", "final.fs");
        _makePicture = share => Sized(share, depth: true);
        _shadows = new Shadows(gpu, tier);
        _lighting = new Lighting(gpu, _shadows);
        _ground = new Ground(gpu, tier, _lighting, Program);
        _scenery = new Scenery(gpu, tier, _lighting, Program, Sized, width / (float)height);
        if (tier == Quality.Low)
            return;

        _veil = new Veil(gpu, tier, Program, width, height, format);
        _smoothing = new AntiAliasing(gpu, Program("screen.vs", "smooth.fs"), width, height);
    }

    /// <summary>The aspect ratio.</summary>
    public float Aspect => _width / (float)_height;

    /// <summary>The resolution of robots, floor and light, as a share. The rest keeps its own, so that a change is hardly visible.</summary>
    public float Share
    {
        get => _share;
        set
        {
            if (value == _share)
                return;
            _made?.Dispose();
            (_made, _share) = (null, value);
        }
    }

    /// <summary>The level of detail of robots in each quality. Their shadows always use the lowest.</summary>
    public static Detail DetailOf(Quality tier) => tier == Quality.Low ? Detail.Bevelled : Detail.Worn;

    Detail RobotDetail => DetailOf(_tier);

    /// <summary>The render target, created when it is first needed: its size may change until then.</summary>
    Target Picture => _made ??= _makePicture(_share);

    internal static string Defines(Quality tier) => $"#define TIER {(int)tier}";

    /// <param name="onto">The render target; null: the screen.</param>
    internal void Draw(Frame frame, Target? onto = null)
    {
        StartSolid();
        _shadows.Draw(frame);                           // before the place, which reads the shadow maps, too
        _scenery.DrawMirror(frame);
        _scenery.DrawBehind(frame);
        _ground.DrawLight(frame);
        Picture.Begin();
        DrawRobots(frame);
        _ground.Draw(frame, Picture.Texel, _scenery.Mirror);
        _scenery.DrawAround(frame);
        _scenery.DrawBackdrop(frame);
        DrawGlow(frame);
        _veil?.Draw(Picture, frame);
        DrawFinal(frame, onto);
        CardState.BackToScreen(_width, _height);
    }

    void StartSolid()
    {
        _gpu.StartCounting();
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    void DrawRobots(Frame frame)
    {
        _lighting.Begin(_robot, frame, frame.View.ViewProj);
        Lighting.SendFlashes(_robot, frame);
        Lighting.SendIrradiance(_robot, frame);
        foreach (Fighter f in frame.Fighters)       // without frustum culling, as the camera follows them
        {
            Lighting.SendLampsOn(f, _robot, frame);
            _robot.Set("damage", f.Looks.Damage);
            _robot.Set("lamps", f.Looks.Lamps);
            _robot.Set("shell", f.Looks.Shell);
            _robot.Set("rank", f.Looks.Rank);
            var (sine, cosine) = MathF.SinCos(f.Looks.Hue);
            _robot.Set("hue", new Vector2(cosine, sine));
            _robot.Set("coat", f.Coat);
            _gpu.Draw(_robot, f, RobotDetail);
        }
    }

    /// <summary>Draws light, smoke and splinters.</summary>
    void DrawGlow(in Frame frame)
    {
        _quads.Begin(frame.View);
        frame.Arena.Air.Write(_quads, frame.Turn, frame.Light);
        frame.Effects.Write(_quads, frame.Fighters, halos: _tier == Quality.Low);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        _glow.Use();
        _glow.Set("viewProj", frame.View.ViewProj);
        _glow.Texture("behind", 1, _scenery.BehindDepth);
        _glow.Texture("shapes", 2, _gpu.Shapes.Id);
        _glow.Set("texel", Picture.Texel);
        _glow.Set("surroundings", frame.Light.KeyColor * 0.38f + frame.Light.MirroredAbove * 0.3f);
        _glow.Set("exposure", frame.Light.Exposure);
        _quadBatch.Draw(_gpu, _quads);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
        Rlgl.DisableDepthTest();
    }

    void DrawFinal(in Frame frame, Target? onto)
    {
        if (_smoothing == null)
        {
            Open(onto);
            DrawColors(frame);
            return;
        }

        _smoothing.Begin();
        DrawColors(frame);
        Open(onto);
        _smoothing.Draw(frame.Time, Grain, _tier == Quality.High ? frame.Grading.Sharpness : 0);
    }

    /// <summary>From light to display colours: exposure, tone mapping and grading.</summary>
    void DrawColors(in Frame frame)
    {
        _final.Use();
        _final.Texture("picture", 1, Picture.Color);
        _veil?.Send(_final);
        _final.Set("texel", Picture.Texel);
        _final.Set("spare", (new Vector2(1f / _width, 1f / _height) - Picture.Texel) / 2);
        _final.Set("exposure", frame.Light.Exposure);
        _final.Set("flash", frame.Effects.Flash);
        if (_tier == Quality.High)
            frame.Grading.Send(_final);
        _gpu.DrawScreen();
    }

    /// <summary>Begins to draw onto a target, or the screen.</summary>
    void Open(Target? onto)
    {
        if (onto != null)
        {
            onto.Begin(clear: false);
            return;
        }
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, _width, _height);
    }

    public void Dispose()
    {
        foreach (IDisposable? used in new IDisposable?[] { _made, _shadows, _ground, _scenery, _veil, _smoothing, _quadBatch })
            used?.Dispose();
    }
}
