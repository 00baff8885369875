using static Clankdown.Rules.eRobotCardName;
using static Clankdown.Rules.SmartSystem.eSmartSystemConditions;
using static Clankdown.Rules.SmartSystem.eSmartSystemSubConditions;

namespace Clankdown.Rules;

/// <content>What the rivals had and the player did not, and what helps: first what is in the garage, then what is on sale, then the usual price.</content>
public sealed partial class SmartSystem
{
    const int MostLevels = 3 * SpecialPowerData.MaxDamageLevel;

    /// <summary>The support cards that each robot has of its own.</summary>
    static readonly eSupportCardType[] OwnCards = [eSupportCardType.Damage, eSupportCardType.Health, eSupportCardType.Battery_Regeneration];

    /// <summary>The weaknesses, in the order in which help is offered.</summary>
    public static readonly eSmartSystemConditions[] Weaknesses =
        [SILVER_CONDITION, GOLD_CONDITION, SUPPORT_CONDITION, PROMOTE_CONDITION, SYNERGY_CONDITION, SP_UPGRADE_CONDITION];

    /// <summary>One weakness after the other; after the last one the first again.</summary>
    void EvaluateFightLostCondition(List<PlayerRobotCardInfo> team, List<RivalRobotCardInfo> rivals)
    {
        eSmartSystemConditions[] met = [.. Weaknesses.Where(condition => isConditionMet(condition, team, rivals))];
        if (met.Length == 0)
            return;

        int next = Array.FindIndex(met, condition => !conditionChecked.Contains(condition));
        eSmartSystemConditions chosen = met[Math.Max(0, next)];
        conditionChecked.Add(chosen);
        CheckCondition(chosen, team);
    }

    /// <summary>Whether the team has this weakness.</summary>
    public static bool isConditionMet(eSmartSystemConditions condition, List<PlayerRobotCardInfo> team, List<RivalRobotCardInfo> rivals) => condition switch
    {
        GOLD_CONDITION => LacksGrade(eRobotCardTypes.gold, team, rivals),
        SILVER_CONDITION => LacksGrade(eRobotCardTypes.silver, team, rivals),
        SYNERGY_CONDITION => HasSynergy(rivals) && !HasSynergy(team),
        PROMOTE_CONDITION => rivals.Exists(IsPromoted) && team.Exists(MayRise),
        SUPPORT_CONDITION => rivals.Exists(rival => rival.HasSupport) && team.Exists(LacksSupport),
        SP_UPGRADE_CONDITION => team.Exists(MayLearn),
        _ => false,
    };

    /// <summary>Chooses the help and offers it. What the player has already is named only once.</summary>
    public void CheckCondition(eSmartSystemConditions condition, List<PlayerRobotCardInfo> team)
    {
        if (FindInGarage(condition, team) is { } owned && subConditionChecked.Add(condition))
            Offer = new(condition, CARD_AVAILABLE, owned.m_eRobotName, $"{owned.m_eRobotName}");
        else
            Offer = FindInShop(condition, team);
    }

    /// <summary>A robot that the player has already, and that would help.</summary>
    static PlayerRobotCardInfo? FindInGarage(eSmartSystemConditions condition, List<PlayerRobotCardInfo> team) => condition switch
    {
        GOLD_CONDITION => Stronger(eRobotCardTypes.gold, team),
        SILVER_CONDITION => Stronger(eRobotCardTypes.silver, team),
        PROMOTE_CONDITION => team.Where(card => card.ExtraCards > 0).MaxBy(Strength),
        _ => null,
    };

    static Help? FindInShop(eSmartSystemConditions condition, List<PlayerRobotCardInfo> team)
    {
        IEnumerable<eRobotCardName> robots = team.OrderByDescending(Strength).Select(card => card.m_eRobotName);
        return condition switch
        {
            GOLD_CONDITION => OnSale(condition, eRobotCardTypes.gold) ?? new(condition, BUY_GACHA_PACK, none, $"{ePackCardID.GACHA_PACK_1}"),
            SILVER_CONDITION => OnSale(condition, eRobotCardTypes.silver) ?? new(condition, BUY_GACHA_PACK, none, $"{ePackCardID.GACHA_PACK_2}"),
            SYNERGY_CONDITION => new(condition, BUY_SYNERGY_PACK, none, ""),
            PROMOTE_CONDITION => FirstOf(condition, robots.Where(robot => MayRise(robot.Card!)).Select(robot => ShopData.Find(robot))),
            SUPPORT_CONDITION => FirstOf(condition, OwnCards.SelectMany(kind => robots.Select(robot => robot.SupportCard(kind))).Where(card => !card.IsOwned).Select(card => ShopData.Find(card))),
            SP_UPGRADE_CONDITION => Upgrade(condition, team),
            _ => null,
        };
    }

    static bool LacksGrade(eRobotCardTypes grade, List<PlayerRobotCardInfo> team, List<RivalRobotCardInfo> rivals) =>
        rivals.Exists(card => card.RobotCardType == grade) && team.Exists(card => card.RobotCardType != grade);

    /// <summary>The strongest robot of a grade, if it would be better than one of the team.</summary>
    static PlayerRobotCardInfo? Stronger(eRobotCardTypes grade, List<PlayerRobotCardInfo> team)
    {
        IEnumerable<PlayerRobotCardInfo> others = Saved.Game.Robots.Values.Except(team);
        return others.Where(card => card.RobotCardType == grade && Strength(card) > team.Min(Strength)).MaxBy(Strength);
    }

    /// <summary>The strongest robot of a grade that the player lacks and that is cheaper now.</summary>
    static Help? OnSale(eSmartSystemConditions condition, eRobotCardTypes grade)
    {
        IEnumerable<eRobotCardName> robots = RobotCatalogue.Instance.Of(grade).Where(robot => !robot.IsOwned && RobotVisibility.IsSold(robot));
        return FirstOf(condition, robots.OrderByDescending(robot => robot.Info.Stats).Select(robot => ShopData.Find(robot)).Where(card => card is { IsDiscounted: true }));
    }

    /// <summary>The first of these cards that is for sale, but what is cheaper now comes before the others.</summary>
    static Help? FirstOf(eSmartSystemConditions condition, IEnumerable<ShopData.ShopItemData?> cards)
    {
        if (cards.OfType<ShopData.ShopItemData>().Where(card => card.IsOnSale).OrderByDescending(card => card.IsDiscounted).FirstOrDefault() is not { } card)
            return null;

        eRobotCardName robot = card.SupportCard.Info?.Robot ?? card.Robot;
        return new(condition, card.IsDiscounted ? BUY_CARD_ON_SALE : BUY_CARD, robot, card.m_ItemName);
    }

    /// <summary>An upgrade for the robot whose specials have the fewest levels. It offers the special that would come next if they were upgraded one after the other.</summary>
    static Help? Upgrade(eSmartSystemConditions condition, List<PlayerRobotCardInfo> team)
    {
        if (team.Where(MayLearn).MinBy(Levels) is not { } card)
            return null;

        eSpecialPowerType special = (eSpecialPowerType)(Levels(card) / SpecialPowerData.MaxDamageLevel);
        return new(condition, BUY_CARD, card.m_eRobotName, $"{special}");
    }

    static float Strength(RobotCardInfo card) => card.CurrentAPS.Stats;

    static bool IsPromoted(RobotCardInfo card) => card.RobotRank > eRobotRanks.Normal;

    static bool MayRise(RobotCardInfo card) => (int)card.RobotRank < GameCalculation.MaxPromotionsAvailable;

    static int Levels(RobotCardInfo card) => card.m_objSpecialPower.SpecialPowerInfoList.Sum(special => special.DamageLevel);

    static bool MayLearn(RobotCardInfo card) => Levels(card) < MostLevels;

    static bool HasSynergy(IEnumerable<RobotCardInfo> cards) => cards.Synergy != ePassiveSkills.None;

    static bool LacksSupport(RobotCardInfo card) => !Array.TrueForAll(OwnCards, kind => card.m_eRobotName.SupportCard(kind).IsOwned);
}
