using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>Sends the arena's light to the shaders. Robots are lit physically based (PBR), with specular highlights.</summary>
sealed class Lighting(Gpu gpu, Shadows shadows)
{
    const float RobotReach = 1.8f, RobotShare = 0.6f;       // how far lamps reach to light robots, and how strongly, compared with walls
    static readonly Vector3 FromLeft = Vector3.Normalize(new(-0.75f, 0.45f, -0.6f)), FromRight = Vector3.Normalize(new(0.8f, 0.4f, -0.55f));

    public void Begin(GpuProgram p, in Frame frame, Matrix4x4 viewProj)
    {
        p.Use();
        p.Set("viewProj", viewProj);
        p.Set("eye", frame.View.Eye);
        p.Set("time", frame.Time);
        p.Set("cheer", 0.02f + 0.13f * frame.Arena.Cheer);
        p.Texture("detail", 1, gpu.Wear.Id);
        p.Texture("env", 2, gpu.Reflections.Id);
        p.Set("belt", frame.Surroundings.Belt);
        shadows.Send(p, frame);
        SendClouds(p, frame);
        SendColors(p, frame);
        SendLamps(p, frame);
    }

    /// <summary>Ambient light on robots, from the scene.</summary>
    public static void SendIrradiance(GpuProgram p, in Frame frame)
    {
        if (frame.Surroundings.Irradiance is not { } told)
        {
            SendIrradiance(p, frame.Light.MirroredAbove, frame.Light.MirroredBelow);
            return;
        }
        float side = frame.Turn.M11;
        Vector4 even = new(side, 1, side, 1), bent = new(side, side, 1, 1);
        p.Set("irradiance", [told[0] * even, told[1] * even, told[2] * even, told[3] * bent, told[4] * bent, told[5] * bent]);
    }

    /// <summary>Ambient light on robots without a scene, from what metal reflects above and below.</summary>
    public static void SendIrradiance(GpuProgram p, Vector3 mirroredAbove, Vector3 mirroredBelow)
    {
        Vector3 above = mirroredAbove * LightProbes.Above, below = mirroredBelow * LightProbes.Below;
        Vector3 even = (above + below) / 2, slanted = (above - below) / 2;
        p.Set("irradiance", [new(0, slanted.X, 0, even.X), new(0, slanted.Y, 0, even.Y), new(0, slanted.Z, 0, even.Z), default, default, default]);
    }

    /// <summary>Clouds cast shadows by day: the stronger the sun, the darker they are.</summary>
    static void SendClouds(GpuProgram p, in Frame frame)
    {
        const float Faint = 0.5f, Darkest = 0.5f;      // sunlight up to which there are none; the largest share of it that they take
        Matrix4x4 sky = frame.Surroundings.Clouds is { } seen ? seen * Matrix4x4.Transpose(frame.Turn) : Matrix4x4.Identity;
        p.Set("cloudsView", [Row(0), Row(1), Row(3)]);
        float sunlight = LightKey.GetPixelLuminance(frame.Light.SceneColor);
        p.Set("cloudShade", frame.Surroundings.Clouds == null ? 0 : Math.Clamp(sunlight - Faint, 0, Darkest));

        Vector4 Row(int at) => new(sky[at, 0], sky[at, 1], sky[at, 2], sky[at, 3]);
    }

    static void SendColors(GpuProgram p, in Frame frame)
    {
        LightKey light = frame.Light;
        float flash = light.Flash(frame.Time);
        p.Set("keyDir", frame.Turned(light.KeyDirection));
        p.Set("keyColor", light.KeyColor);
        p.Set("rimDirA", frame.Turned(FromLeft));
        p.Set("rimColorA", light.RimLeft * (1 + flash));
        p.Set("rimDirB", frame.Turned(FromRight));
        p.Set("rimColorB", light.RimRight * (1 + flash));
        p.Set("mirroredAbove", light.MirroredAbove);
        p.Set("mirroredBelow", light.MirroredBelow);
        p.Set("sceneDir", frame.Turned(light.SceneDirection));
        p.Set("sceneColor", light.SceneColor);
        p.Set("sceneAbove", light.SceneAbove * (1 + flash * 1.5f));
        p.Set("sceneBelow", light.SceneBelow);
        p.Set("horizon", light.Horizon * (1 + flash));
        p.Set("zenith", light.Zenith * (1 + flash * 2));
        p.Set("sunDir", light.SunDirection);
        p.Set("sunColor", light.SunColor);
        p.Set("sunSize", light.SunSize);
        p.Set("clouds", new Vector4(light.CloudColor * (1 + flash * 5), light.Clouds));
        p.Set("stars", light.Stars);
        p.Set("haze", light.Haze * (1 + flash * 0.6f));
        p.Set("hazeRange", light.HazeRange);
        p.Set("exposure", light.Exposure);
        p.Set("shining", new Vector4(light.Lamps, light.Windows));
    }

    static void SendLamps(GpuProgram p, in Frame frame) => SendLamps(p, frame, frame.Flashes, _ => true, 1);

    /// <summary>The lamps that are baked into the light map, at full strength.</summary>
    public static void SendSteadyLamps(GpuProgram p, in Frame frame) => SendLamps(p, frame, [], frame.Arena.Air.IsSteady, 1 / frame.Arena.Air.Left);

    /// <summary>The lamps that flicker or move, which are not in the light map.</summary>
    public static void SendRestlessLamps(GpuProgram p, in Frame frame)
    {
        Air air = frame.Arena.Air;
        SendLamps(p, frame, frame.Flashes, lamp => !air.IsSteady(lamp), 1);
    }

    static void SendLamps(GpuProgram p, in Frame frame, IReadOnlyList<PointLight> flashes, Func<int, bool> isMeant, float share)
    {
        Air air = frame.Arena.Air;
        Span<Vector4> places = stackalloc Vector4[Air.MaxLamps], colors = stackalloc Vector4[Air.MaxLamps];
        int count = 0;
        for (int i = 0; i < air.Lamps; i++)
            if (isMeant(i))
            {
                Vector4 lamp = air.LampPlaces[i];
                places[count] = new(Vector3.Transform(lamp.AsVector3(), frame.Turn), lamp.W);
                colors[count] = air.LampColors[i] * new Vector4(frame.Light.Lamps * share, 0);
                count++;
            }
        foreach (PointLight flash in flashes.Take(Air.MaxLamps - count))
        {
            places[count] = new(flash.At, flash.Reach);
            colors[count] = new(flash.Color, 0);
            count++;
        }
        p.Set("lampCount", count);
        p.Set("lampPlaces", places);
        p.Set("lampColors", colors);
    }

    /// <summary>Sends the lights of particle effects, which are computed for each pixel of a robot.</summary>
    public static void SendFlashes(GpuProgram p, in Frame frame)
    {
        const int Most = 2;                             // as in robot.fs
        Span<Vector4> places = stackalloc Vector4[Most], colors = stackalloc Vector4[Most];
        places.Fill(new Vector4(0, 0, 0, 1));
        foreach (var (i, flash) in frame.Flashes.Take(Most).Index())
            (places[i], colors[i]) = (new(flash.At, flash.Reach), new(flash.Color, 0));
        p.Set("flashCount", Math.Min(frame.Flashes.Count, Most));
        p.Set("flashPlaces", places);
        p.Set("flashColors", colors);
    }

    /// <summary>Combines all lamps into one light for a whole robot, as a loop over them for each pixel is too slow.</summary>
    public static void SendLampsOn(Fighter fighter, GpuProgram p, in Frame frame)
    {
        Vector3 chest = Vector3.Transform(fighter.Joint(Rig.Chest), frame.Turn);        // a half turn is its own inverse
        var (color, direction) = frame.Arena.Air.LightAt(chest, RobotReach);
        p.Set("lampsColor", color * frame.Light.Lamps * RobotShare);
        p.Set("lampsDir", frame.Turned(direction));
    }
}
