/*
 * Changes the damage and health shown on cards to reflect a synergy, while the robots' own data
 * stay as they are. ReflectAPS gets the plain stats from StatsOf and shows the raised value on
 * this card or on the other side's cards; ResetAPS shows unraised numbers again. Each raise starts
 * from the stats and not from the displayed number, so repeated calls do not add up.
 */
namespace Clankdown.Game;

/// <content>How a synergy changes the numbers on the cards.</content>
public sealed partial class RobotCardHandler
{
    bool IsPlayers => type is eCardType.Collection or eCardType.DECK;
    bool IsRivals => type == eCardType.Opponent;

    /// <summary>Shows the effect of a synergy on this card, or on the other side's cards.</summary>
    public void ReflectAPS(List<RobotCardHandler>? opponentRobots, ePassiveSkills skill_id)
    {
        if (RobotName == eRobotCardName.none)
            return;

        APS own = StatsOf(RobotName, IsPlayers, IsRivals) ?? new APS();
        if (skill_id == ePassiveSkills.None)
        {
            // Cards of other types, as in the shop, keep the numbers they have.
            if (IsPlayers || IsRivals)
                Show(own);
            return;
        }

        // Lets only skills through that always apply and name at least two robots. An unknown
        // skill or one with another trigger leaves the cards unchanged.
        if (PassiveSkills.Instance.GetSkillInfo(skill_id) is not { trigger: PassiveSkills.AttributeTrigger.Always, robotList.Count: >= 2 } skill)
            return;

        switch (skill.attribute)
        {
            case PassiveSkills.Attribute.Player_Team_Damage:
                SetDamage(Raised(own.Power));
                break;
            case PassiveSkills.Attribute.Player_Team_Health:
                SetHealth(Raised(own.Armor));
                break;
            case PassiveSkills.Attribute.Opponent_Team_Damage:
                // Each rival is raised from its own stats; without a list of cards nothing
                // happens.
                foreach ((RobotCardHandler card, APS stats) in OtherSide(opponentRobots))
                    card.SetDamage(Raised(stats.Power));
                break;
            case PassiveSkills.Attribute.Opponent_Team_Health:
                foreach ((RobotCardHandler card, APS stats) in OtherSide(opponentRobots))
                    card.SetHealth(Raised(stats.Armor));
                break;
        }

        // The percentage is a fraction: 80 with 0.25 becomes 80 + 80 * 0.25 = 100.
        float Raised(float value) => value + value * skill.percentage;
    }

    /// <summary>Shows the robot's own numbers again.</summary>
    public void ResetAPS()
    {
        if (IsRivals && RobotCatalogue.Instance.Find(RobotName) is { } info)
            Show(new APS(info.health, info.damage));
        else if (type == eCardType.Collection && StatsOf(RobotName, isPlayers: true, isRivals: false) is { } stats)
            Show(stats);
    }

    /// <summary>Leaves out cards whose robot takes no part.</summary>
    IEnumerable<(RobotCardHandler Card, APS Stats)> OtherSide(List<RobotCardHandler>? cards)
    {
        // The flags are swapped on purpose: seen from a player's card, the others are looked up
        // among the rivals, and the other way round. If this card belongs to neither side, no card
        // is returned.
        foreach (RobotCardHandler card in cards ?? [])
            if (StatsOf(card.RobotName, isPlayers: IsRivals, isRivals: IsPlayers) is { } stats)
                yield return (card, stats);
    }

    static APS? StatsOf(eRobotCardName robot, bool isPlayers, bool isRivals)
    {
        // Null if neither flag is set or the robot is not found, which callers use to fall back or
        // to skip the card.
        RobotCardInfo? info = isPlayers ? Garage.Instance.Find(robot) : isRivals ? ChosenFight.Now.Rivals.Find(card => card.m_eRobotName == robot) : null;
        return info?.CurrentAPS;
    }

    void Show(APS stats)
    {
        SetDamage(stats.Power);
        SetHealth(stats.Armor);
    }
}
