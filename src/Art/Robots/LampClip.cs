using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>How a robot's own lamps glow: "ID_on", "ID_off", "ID_glow". The clip moves nothing; the renderer goes by its name and time.</summary>
public sealed class LampClip(string name) : Clip(name, Seconds)
{
    const float Seconds = 0.8f;

    public static void AddTo(ClipPlayer player, string robot)
    {
        foreach (string state in new[] { "on", "off", "glow" })
            player.Add(new LampClip($"{robot}_{state}") { Loops = state == "glow" });
    }

    protected override void Write(Pose pose, float time) { }
}
