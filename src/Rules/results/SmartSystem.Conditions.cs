using static Clankdown.Rules.eSmartSystemConditions;

namespace Clankdown.Rules;

/// <content>What the rivals had and the player did not.</content>
public sealed partial class SmartSystem
{
    const int Specials = 3, GoodSpecial = SpecialPowerData.MaxDamageLevel, LastRank = GameCalculation.MaxPromotionsAvailable;

    static GameProgressionController Career => GameProgressionController.Instance;

    /// <summary>One weakness after the other, in the order of the balance; after the last one the first again.</summary>
    public void EvaluateFightLostCondition()
    {
        List<PlayerRobotCardInfo> team = Garage.Instance.Team;
        List<eSmartSystemConditions> met = GameCalculation.Instance.smartSystemPriotities
            .FindAll(condition => isConditionMet(condition, team, Career.m_objCurrentOpponentRobotCardInfiList));
        if (met.Count == 0)
            return;

        int news = met.FindIndex(condition => !conditionChecked.ContainsKey(condition));
        eSmartSystemConditions chosen = met[Math.Max(news, 0)];
        conditionChecked[chosen] = 1;
        CheckCondition(chosen, team.ConvertAll(card => card.m_eRobotName));
    }

    public static bool isConditionMet(eSmartSystemConditions condition, List<PlayerRobotCardInfo> team, List<RobotCardInfo> rivals) => condition switch
    {
        GOLD_CONDITION => OnlyRivalsHave(eRobotCardTypes.gold, team, rivals),
        SILVER_CONDITION => OnlyRivalsHave(eRobotCardTypes.silver, team, rivals),
        SYNERGY_CONDITION => HasSynergy(rivals) && !HasSynergy(team),
        PROMOTE_CONDITION => rivals.Exists(card => card.m_eRobotRank > eRobotRanks.Normal) && team.Exists(MayRise),
        SUPPORT_CONDITION => Career.GetCurrentFightData().Opponents.Any(rival => rival.SupportCards.Any(card => card != eOpponentSupportCard.None))
            && !team.TrueForAll(card => SupportCardInfo.Instance.GetOwnedSupportCardListForRobot(card.m_eRobotName)?.Count >= SupportCardInfo.CaregoryCards),
        SP_UPGRADE_CONDITION => team.Exists(card => Enumerable.Range(0, Specials).Any(special => card.m_objSpecialPower.GetDamageLevel(special) < GoodSpecial)),
        _ => false,
    };

    static bool OnlyRivalsHave(eRobotCardTypes type, List<PlayerRobotCardInfo> team, List<RobotCardInfo> rivals) =>
        rivals.Exists(card => card.RobotCardType == type) && !team.TrueForAll(card => card.RobotCardType == type);

    static bool MayRise(PlayerRobotCardInfo card) => (int)card.m_eRobotRank < LastRank;

    static bool HasSynergy(IEnumerable<RobotCardInfo> cards) =>
        PassiveSkills.Instance.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team, [.. cards.Select(card => card.m_eRobotName)]).Count > 0;
}
