using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Checks that the blows in a special's sound come at the same time as those in its clip.</summary>
static class SpecialSoundCheck
{
    public static IEnumerable<string> Find(DesignTables tables)
    {
        foreach (string robot in tables["roster"].Select(r => r["id"]).Where(HasClips))
        {
            int[] second = [.. new SpecialBlows(robot, eCharacterState.SP2).Counting];
            int[] third = [.. new SpecialBlows(robot, eCharacterState.SP3).Counting];
            if (second.Length < 2 || third.Length < 3)
            {
                yield return $"content/clips/robots/{robot}.txt:1: sp2 has {second.Length} blows and sp3 {third.Length}, not 2 and 3: is a \"strike\" missing?";
                continue;
            }
            (string Sound, string Number, int Frame)[] wanted =
                [("sp2_blow", "apart", second[1] - second[0]), ("sp3", "blow1", third[0]), ("sp3", "blow2", third[1]), ("sp3", "blow3", third[2])];
            foreach (var (name, number, frame) in wanted)
                if (Cookbook.Shipped.Sounds.GetValueOrDefault($"X5_sfx_{robot}_{name}") is { } sound && sound.Numbers.GetValueOrDefault(number) != frame)
                    yield return $"{sound.Where}: {sound.Name} needs {number}={frame}, as in content/clips/robots/{robot}.txt";
        }
    }

    static bool HasClips(string robot) => Cast.Moves(robot).Has("sp2") && Cast.Moves(robot).Has("sp3");
}
