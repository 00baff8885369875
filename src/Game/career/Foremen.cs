namespace Clankdown.Game;

/// <summary>What belongs to the foreman of a works, which counts from 0.</summary>
static class Foremen
{
    /// <summary>The picture of its sign, as for <see cref="GroundOf"/>, on which that stands.</summary>
    public static string SignOf(int works) => $"ai_portrait_{works}";
    public static string GroundOf(int works) => $"ai_card_bg_0{works + 1}";

    /// <summary>The key of its name.</summary>
    public static string NameOf(int works) => $"boss_name_Tier{works + 1}";
}
