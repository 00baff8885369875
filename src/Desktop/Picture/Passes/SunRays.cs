using System.Numerics;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>God rays (light shafts): rays of the sun around whatever is in front of it.</summary>
sealed class SunRays(Gpu gpu, GpuProgram program, int width, int height, PixelFormat format) : IDisposable
{
    const int Part = 4;                 // a quarter of the frame's size is enough, as rays are soft
    const float Bright = 0.7f;
    const float Long = 0.11f, Short = Long / 8;     // steps, as shares of the way to the sun

    readonly Target _help = new(width / Part, height / Part, format, depth: false), _rays = new(width / Part, height / Part, format, depth: false);
    float _strength;

    /// <param name="frame">In the space of the arena.</param>
    public void Draw(Target picture, in Frame frame, float exposure)
    {
        float facing = Vector3.Dot(frame.View.Forward, frame.Light.SunDirection);
        _strength = exposure * Math.Clamp(facing * 2, 0, 1);      // none if the sun is behind the camera
        if (_strength == 0)
            return;

        program.Use();
        program.Set("sun", frame.View.OnScreen(frame.View.Eye + frame.Light.SunDirection));
        program.Set("aspect", width / (float)height);
        Smear(picture, _help, Short, Bright);
        Smear(_help, _rays, Long);
    }

    public void Send(GpuProgram p)
    {
        p.Texture("rays", 4, _rays.Color);
        p.Set("raysStrength", _strength);
    }

    public void Dispose()
    {
        _help.Dispose();
        _rays.Dispose();
    }

    /// <param name="reach">The length of a step, as a share of the way to the sun.</param>
    void Smear(Target from, Target to, float reach, float bright = 0)
    {
        to.Begin(clear: false);
        program.Texture("source", 1, from.Color);
        program.Set("reach", reach);
        program.Set("bright", bright);
        gpu.DrawScreen();
    }
}
