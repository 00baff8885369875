using System.Numerics;
using Clankdown.Art;
using Clankdown.Desktop.Picture;
using Raylib_cs;

namespace Clankdown.Tools;

/// <summary>Lights and draws a robot for its portrait.</summary>
sealed unsafe class Studio : IDisposable
{
    public const float Shape = 10 / 11f;                // width by height, as portraits are drawn on the screens
    const int Smooth = 3, ShadowSize = 2048;            // supersampling; pixels
    static readonly Vector3 RimLeft = new(0.34f, 0.74f, 1), RimRight = new(1, 0.58f, 0.28f);

    readonly Gpu _gpu;
    readonly GpuProgram _robot, _shadow;
    readonly Target _shadowMap = new(ShadowSize, ShadowSize, null, depth: true), _picture;

    public readonly int Width, Height;
    public float Aspect => Width / (float)Height;

    public Studio(Gpu gpu, int height)
    {
        (_gpu, Width, Height) = (gpu, (int)MathF.Round(height * Shape), height);
        _picture = new Target(Width * Smooth, Height * Smooth, PixelFormat.UncompressedR32G32B32A32, depth: true);
        _robot = gpu.Program("solid.vs", "robot.fs", "#define TIER 2");
        _shadow = gpu.Program("solid.vs", "shadow.fs");
    }

    /// <summary>Returns RGBA pixels with straight alpha, from the top.</summary>
    /// <param name="fade">How much darker the lower edge is, as the light is on the face.</param>
    public byte[] Take(Fighter f, View view, float fade)
    {
        const float Half = 1.9f, Depth = 7;             // metres that the shadow map covers
        Vector3 right = view.Right, back = view.Forward, up = Vector3.UnitY, middle = f.Joint(Rig.Chest),
            key = Vector3.Normalize(-right * 0.75f + up * 0.8f - back * 0.7f);
        Matrix4x4 keyView = Matrix4x4.CreateLookAt(key * 8 + middle, middle, up)
            * new Matrix4x4(1 / Half, 0, 0, 0, 0, 1 / Half, 0, 0, 0, 0, -1 / Depth, 0, 0, 0, -8 / Depth, 1);
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.ClearColor(0, 0, 0, 0);
        _shadow.Use();
        _shadow.Set("viewProj", keyView);
        _shadowMap.Begin();
        _gpu.Draw(_shadow, f, Detail.Bare);
        _picture.Begin();
        _robot.Use();
        _robot.Set("viewProj", view.ViewProj);
        _robot.Set("eye", view.Eye);
        _robot.Texture("detail", 1, _gpu.Wear.Id);
        _robot.Texture("env", 2, _gpu.Reflections.Id);
        _robot.Texture("shadowMap", 3, _shadowMap.Depth);
        _robot.Set("lightViewProj", keyView);
        _robot.Set("shadowTexel", 1f / ShadowSize);
        _robot.Set("keyDir", key);
        _robot.Set("keyColor", new Vector3(1, 0.92f, 0.82f) * 2.15f);
        _robot.Set("lampsDir", Vector3.Normalize(right * 0.7f - back));          // a weak fill light from the other side
        _robot.Set("lampsColor", new Vector3(0.15f, 0.17f, 0.21f));
        _robot.Set("rimDirA", Vector3.Normalize(-right * 0.75f + up * 0.45f + back * 0.9f));
        _robot.Set("rimColorA", RimLeft * 6.5f);
        _robot.Set("rimDirB", Vector3.Normalize(right * 0.75f + up * 0.4f + back * 0.9f));
        _robot.Set("rimColorB", RimRight * 6.5f);
        _robot.Set("hue", Vector2.UnitX);
        Lighting.SendIrradiance(_robot, Vector3.One, Vector3.One);
        _robot.Set("mirroredAbove", Vector3.One);
        _robot.Set("mirroredBelow", new Vector3(0.8f));
        _robot.Set("hazeRange", new Vector2(90, 100));
        _robot.Set("lamps", 1f);
        _gpu.Draw(_robot, f, Detail.Worn);
        Rlgl.DisableFramebuffer();
        float* light = (float*)Rlgl.ReadTexturePixels(_picture.Color, _picture.Width, _picture.Height, PixelFormat.UncompressedR32G32B32A32);
        var (picture, around) = Reduce(light, fade);
        Raylib.MemFree(light);
        return Develop(picture, around);
    }

    /// <summary>Reduces the drawing to the size of the image, and grades it. Returns premultiplied colours, and separately those of glowing parts.</summary>
    (Vector4[] Picture, Vector4[] Around) Reduce(float* light, float fade)
    {
        const float Exposure = 1.15f, Full = 1.5f, Shines = 4;         // colours are limited to "Full", so that they keep their hue
        Vector4[] picture = new Vector4[Width * Height], around = new Vector4[Width * Height];
        Parallel.For(0, Height, y =>
        {
            float low = MathF.Max(0, 2f * y / Height - 1), lit = Exposure * (1 - fade * low * low);
            for (int x = 0; x < Width; x++)
            {
                Vector4 sum = default, shine = default;
                for (int i = 0; i < Smooth * Smooth; i++)
                {
                    int row = (Height - 1 - y) * Smooth + i / Smooth, column = x * Smooth + i % Smooth;
                    float* p = light + (row * Width * Smooth + column) * 4L;
                    if (p[3] < 0.5f)
                        continue;
                    var c = new Vector3(p[0], p[1], p[2]);
                    float most = MathF.Max(c.X, MathF.Max(c.Y, c.Z));
                    float colour = 1 - MathF.Min(c.X, MathF.Min(c.Y, c.Z)) / (most + 0.001f);       // polished steel is as bright as a lamp, but white
                    if (most > Shines)
                        shine += new Vector4(Vector3.Min(c * (1 - Shines / most), new(6)) * (0.04f + colour), 0);
                    if (most > Full)
                        c *= (Full + (most - Full) * 0.12f) / most;
                    sum += new Vector4(Grade(Film(c * lit)), 1);
                }
                picture[y * Width + x] = sum / (Smooth * Smooth);
                around[y * Width + x] = (shine with { W = sum.W }) / (Smooth * Smooth);
            }
        });
        return (picture, around);
    }

    /// <summary>
    /// Makes a small picture stand out on any card, by glowing lamps, a bright outline and a soft shadow behind it.
    /// </summary>
    byte[] Develop(Vector4[] picture, Vector4[] around)
    {
        Vector4[] narrow = Blurred(around, Height / 100f), wide = Blurred(around, Height / 24f);
        var pixels = new byte[picture.Length * 4];
        for (int i = 0; i < picture.Length; i++)
        {
            Vector4 p = picture[i], shine = narrow[i] * 0.45f + wide[i] * 0.35f;
            Vector3 c = new(p.X, p.Y, p.Z), glow = Vector3.SquareRoot(Film(new(shine.X, shine.Y, shine.Z)));
            c += (new Vector3(p.W) - c) * Edge(narrow, i) + glow * (1 - 0.6f * p.W) * 0.8f;
            float alpha = MathF.Max(p.W + (1 - p.W) * wide[i].W * 0.55f, MathF.Min(1, MathF.Max(c.X, MathF.Max(c.Y, c.Z))));
            if (alpha < 0.012f)
                continue;
            for (int k = 0; k < 3; k++)
                pixels[i * 4 + k] = (byte)Math.Clamp(c[k] / alpha * 255 + 0.5f, 0, 255);
            pixels[i * 4 + 3] = (byte)(alpha * 255 + 0.5f);
        }
        return pixels;
    }

    /// <summary>Light from behind along the outline: cool from the left, warm from the right, none from below.</summary>
    Vector3 Edge(Vector4[] soft, int i)
    {
        int x = i % Width, y = i / Width;
        float outX = x == 0 || x == Width - 1 ? 0 : soft[i - 1].W - soft[i + 1].W;
        float outY = y == 0 || y == Height - 1 ? 0 : soft[i - Width].W - soft[i + Width].W;
        // Seen downwards, W falls towards the outside: (outX, outY) points there.
        float steep = MathF.Sqrt(outX * outX + outY * outY) + 0.0001f;
        float near = Math.Clamp((0.95f - soft[i].W) / 0.4f, 0, 1) * MathF.Min(1, steep * Height / 30) / steep;
        Vector3 rim = RimLeft * MathF.Max(0, -outX * 0.85f - outY * 0.5f) + RimRight * MathF.Max(0, outX * 0.85f - outY * 0.5f);
        return Vector3.Min(rim * near * 0.75f, Vector3.One);
    }

    // As in film.glsl.
    static Vector3 Film(Vector3 x) =>
        Vector3.Clamp(x * (x * 2.51f + new Vector3(0.03f)) / (x * (x * 2.43f + new Vector3(0.59f)) + new Vector3(0.14f)), Vector3.Zero, Vector3.One);

    // As in final.fs, a little stronger: cards are small.
    static Vector3 Grade(Vector3 light)
    {
        Vector3 c = Vector3.SquareRoot(light);
        float l = Vector3.Dot(c, new(0.3f, 0.59f, 0.11f));
        c = Vector3.Lerp(new(l), c, 1.2f) + Vector3.Lerp(new(-0.012f, 0.004f, 0.022f), new(0.022f, 0.008f, -0.018f), l);
        return Vector3.Clamp(Vector3.Lerp(c, c * c * (new Vector3(3) - 2 * c), 0.35f), Vector3.Zero, Vector3.One);
    }

    Vector4[] Blurred(Vector4[] from, float radius)
    {
        int reach = (int)(radius * 2.5f);
        float[] weight = [.. Enumerable.Range(-reach, 2 * reach + 1).Select(i => MathF.Exp(-i * i / (2 * radius * radius)))];
        float total = weight.Sum();
        return Pass(Pass(from, 1, 0), 0, 1);

        Vector4[] Pass(Vector4[] source, int dx, int dy)
        {
            var to = new Vector4[source.Length];
            Parallel.For(0, Height, y =>
            {
                for (int x = 0; x < Width; x++)
                    for (int i = -reach; i <= reach; i++)
                    {
                        // Repeats the border, so that there is no outline where the body is cut off.
                        int row = Math.Clamp(y + i * dy, 0, Height - 1), column = Math.Clamp(x + i * dx, 0, Width - 1);
                        to[y * Width + x] += source[row * Width + column] * (weight[i + reach] / total);
                    }
            });
            return to;
        }
    }

    public void Dispose()
    {
        _shadowMap.Dispose();
        _picture.Dispose();
    }
}
