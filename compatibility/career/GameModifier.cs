/*
 * Translates between the older names of special rules and today's SpecialRule: Rule goes one way,
 * Of the other. Both rely on the table Today, so a name or rule that it lacks has no counterpart.
 * The rivals' mind is the exception: it travels as OPPONENT_TEAM_DIFFICULTY with a tier as its
 * number, which Of appends and the ladder reader picks out by name.
 */
using static Clankdown.Compatibility.eGameModifiers;

namespace Clankdown.Compatibility;

/// <summary>A special rule and its number, by the rule's older name. The game has <see cref="SpecialRule"/>.</summary>
public sealed class GameModifier
{
    /// <summary>
    /// Set explicitly because the enum's default, 0, is TEAM_INCREASE_SPP: an entry that could not
    /// be read would otherwise count as a real rule.
    /// </summary>
    public eGameModifiers gameModifier = NONE;
    public float param;

    /// <summary>
    /// Let each rule stand here once only: Of searches by value and would give one modifier for
    /// every name that shares it.
    /// </summary>
    static readonly Dictionary<eGameModifiers, SpecialRule> Today = new()
    {
        [TEAM_INCREASE_SPP] = SpecialRule.MeterSpeed,
        [COUNT_DOWN_TIMER] = SpecialRule.TimeLimit,
        [PLAYER_TEAM_DECREASE_SPP] = SpecialRule.PlayerMeterWhenHit,
        [PLAYER_TEAM_TIMELY_LOSE_HEALTH] = SpecialRule.PlayerLosesHealth,
        [PLAYER_TEAM_CANT_TAG_IN_TAG_OUT] = SpecialRule.PlayerTagsEvery,
        [PLAYER_TEAM_RANDOM_PLAYERS_AVAILABLE] = SpecialRule.PlayerHasSleeper,
        [PLAYER_TEAM_INCREASE_TAG_INACTIVITY_TIME] = SpecialRule.PlayerTagLock,
        [OPPONENT_TEAM_INCREASE_HEALTH_REGEN] = SpecialRule.RivalBenchRepair,
        [OPPONENT_TEAM_TIMELY_GAIN_HEALTH] = SpecialRule.RivalGainsHealth,
        [OPPONENT_TEAM_HIDDEN] = SpecialRule.HiddenRivals,
        [OPPONENT_TEAM_GAIN_HEALTH_ON_DAMAGE] = SpecialRule.RivalHealsWhenHit,
        [OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY] = SpecialRule.OnlySpecialsHurt,
        [OPPONENT_SPP_INCREASES] = SpecialRule.RivalMeterWhenHit,
        [PLAYER_DAMAGE_REDUCES] = SpecialRule.PlayerDamage,
        [OPPONENT_DAMAGE_INCREASE] = SpecialRule.RivalDamage,
        [DEFEAT_ENEMY_IN_SEC] = SpecialRule.TimeGoal,
        [NO_SPECIAL_POWER] = SpecialRule.NoSpecials,
        [FALLEN_STRENGTHEN_TEAM] = SpecialRule.StrengthPerBeaten,
    };

    /// <summary>Today's name. Null for none, and for the rivals' mind, which is not a rule any more.</summary>
    public SpecialRule? Rule => Today.TryGetValue(gameModifier, out SpecialRule rule) ? rule : null;

    /// <param name="mind">That of another works, if the rivals have one.</param>
    public static List<GameModifier> Of(OrderedDictionary<SpecialRule, float> rules, eTiers? mind)
    {
        // Keeps the order of the rules; one that has no older name is left out.
        List<GameModifier> all = [.. from rule in rules from name in Today where name.Value == rule.Key select new GameModifier { gameModifier = name.Key, param = rule.Value }];
        if (mind is { } works)
            all.Add(new() { gameModifier = OPPONENT_TEAM_DIFFICULTY, param = (int)works });
        return all;
    }

    public override string ToString() => FormattableString.Invariant($"gameModifier {gameModifier} param {param} ");
}

/// <summary>The older names of special rules.</summary>
public enum eGameModifiers
{
    /// <summary>
    /// Values run from 0 for TEAM_INCREASE_SPP to 18 for FALLEN_STRENGTHEN_TEAM, so MAX is 19. A
    /// name put in the middle shifts all that follow it.
    /// </summary>
    NONE = -1, TEAM_INCREASE_SPP, COUNT_DOWN_TIMER, PLAYER_TEAM_DECREASE_SPP, PLAYER_TEAM_TIMELY_LOSE_HEALTH,
    PLAYER_TEAM_CANT_TAG_IN_TAG_OUT, PLAYER_TEAM_RANDOM_PLAYERS_AVAILABLE, PLAYER_TEAM_INCREASE_TAG_INACTIVITY_TIME,
    OPPONENT_TEAM_INCREASE_HEALTH_REGEN, OPPONENT_TEAM_TIMELY_GAIN_HEALTH, OPPONENT_TEAM_HIDDEN, OPPONENT_TEAM_GAIN_HEALTH_ON_DAMAGE,
    OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY, OPPONENT_TEAM_DIFFICULTY, OPPONENT_SPP_INCREASES, PLAYER_DAMAGE_REDUCES, OPPONENT_DAMAGE_INCREASE,
    DEFEAT_ENEMY_IN_SEC, NO_SPECIAL_POWER, FALLEN_STRENGTHEN_TEAM, MAX,
}
