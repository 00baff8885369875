namespace Clankdown.Compatibility.Files;

/// <summary>Special rules, as earlier versions had them: a longer name, and always a number.</summary>
static class RuleNames
{
    const string None = "NONE,0";

    /// <summary>One for each rule of a field, and for the rivals' mind if that is another works'. There are at least so many.</summary>
    /// <param name="mind">Only ladders have one.</param>
    public static IEnumerable<string> Of(Row row, int least, string mind = "")
    {
        List<string> all = [.. SpecialRules.Read(row).Select(rule => FormattableString.Invariant($"{Older(rule.Key)},{rule.Value}"))];
        if (Strings.FindMember<eTiers>(mind) is { } works)
            all.Add($"OPPONENT_TEAM_DIFFICULTY,{(int)works}");
        return all.Concat(Enumerable.Repeat(None, Math.Max(0, least - all.Count)));
    }

    static string Older(SpecialRule rule) => rule switch
    {
        SpecialRule.MeterSpeed => "TEAM_INCREASE_SPP",
        SpecialRule.TimeLimit => "COUNT_DOWN_TIMER",
        SpecialRule.PlayerMeterWhenHit => "PLAYER_TEAM_DECREASE_SPP",
        SpecialRule.PlayerLosesHealth => "PLAYER_TEAM_TIMELY_LOSE_HEALTH",
        SpecialRule.PlayerTagsEvery => "PLAYER_TEAM_CANT_TAG_IN_TAG_OUT",
        SpecialRule.PlayerHasSleeper => "PLAYER_TEAM_RANDOM_PLAYERS_AVAILABLE",
        SpecialRule.PlayerTagLock => "PLAYER_TEAM_INCREASE_TAG_INACTIVITY_TIME",
        SpecialRule.RivalBenchRepair => "OPPONENT_TEAM_INCREASE_HEALTH_REGEN",
        SpecialRule.RivalGainsHealth => "OPPONENT_TEAM_TIMELY_GAIN_HEALTH",
        SpecialRule.HiddenRivals => "OPPONENT_TEAM_HIDDEN",
        SpecialRule.RivalHealsWhenHit => "OPPONENT_TEAM_GAIN_HEALTH_ON_DAMAGE",
        SpecialRule.OnlySpecialsHurt => "OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY",
        SpecialRule.RivalMeterWhenHit => "OPPONENT_SPP_INCREASES",
        SpecialRule.PlayerDamage => "PLAYER_DAMAGE_REDUCES",
        SpecialRule.RivalDamage => "OPPONENT_DAMAGE_INCREASE",
        SpecialRule.TimeGoal => "DEFEAT_ENEMY_IN_SEC",
        SpecialRule.NoSpecials => "NO_SPECIAL_POWER",
        SpecialRule.StrengthPerBeaten => "FALLEN_STRENGTHEN_TEAM",
        _ => throw new ArgumentOutOfRangeException(nameof(rule), rule, "has no older name"),
    };
}
