using Clankdown.Art;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Checks that the blows in a special's sound come at the same time as those in its clip.</summary>
static class SpecialSoundCheck
{
    public static IEnumerable<string> Find()
    {
        using App app = new(new HeadlessHost());
        foreach (string robot in Table.Rows("roster").Select(r => r["id"]).Where(HasClips))
        {
            Dictionary<string, int> second = MarkersOf(robot, "sp2"), third = MarkersOf(robot, "sp3");
            if (!second.ContainsKey("blow2") || !third.ContainsKey("blow3"))
            {
                yield return $"content/clips/robots/{robot}.txt:1: sp2 needs two blows and sp3 three: is a \"strike\" missing?";
                continue;
            }
            (string Sound, string Number, int Frame)[] wanted =
                [("sp2_blow", "apart", second["blow2"] - second["blow1"]), ("sp3", "blow1", third["blow1"]), ("sp3", "blow2", third["blow2"]), ("sp3", "blow3", third["blow3"])];
            foreach (var (name, number, frame) in wanted)
                if (Cookbook.Shipped.Sounds.GetValueOrDefault($"X5_sfx_{robot}_{name}") is { } sound && sound.Numbers.GetValueOrDefault(number) != frame)
                    yield return $"{sound.Where}: {sound.Name} needs {number}={frame}, as in content/clips/robots/{robot}.txt";
        }
    }

    static Dictionary<string, int> MarkersOf(string robot, string special) => RobotClip.Read(ContentFolder.Shipped, $"robot@{robot}_{special}").Markers;

    static bool HasClips(string robot) => Cast.Moves(robot).Has("sp2") && Cast.Moves(robot).Has("sp3");
}
