using static Clankdown.Rules.eSmartSystemConditions;
using static Clankdown.Rules.SmartSystem.eSmartSystemSubConditions;

namespace Clankdown.Rules;

/// <content>What the rivals had and the player did not, and what helps: first what is in the garage, then what is on sale, then the usual price.</content>
public sealed partial class SmartSystem
{
    const int Specials = 3, GoodSpecial = SpecialPowerData.MaxDamageLevel, LastRank = GameCalculation.MaxPromotionsAvailable;

    /// <summary>Cards that were made for one robot, by their names in the catalogue.</summary>
    static readonly string[] MadeForOne = ["_DamageCard", "_HealthCard", "_BatteryRegenCard"];

    /// <summary>One weakness after the other, in the order of the balance; after the last one the first again.</summary>
    public void EvaluateFightLostCondition()
    {
        List<PlayerRobotCardInfo> team = Garage.Instance.Team;
        List<eSmartSystemConditions> met = GameCalculation.Instance.smartSystemPriotities
            .FindAll(condition => isConditionMet(condition, team, ChosenFight.Now.Rivals));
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
        PROMOTE_CONDITION => rivals.Exists(card => card.RobotRank > eRobotRanks.Normal) && team.Exists(MayRise),
        SUPPORT_CONDITION => Career.Playing.FightInfo.Opponents.Any(rival => rival.SupportCards.Any(card => card != eOpponentSupportCard.None))
            && !team.TrueForAll(card => SupportCardInfo.Instance.GetOwnedSupportCardListForRobot(card.m_eRobotName)?.Count >= SupportCardInfo.CaregoryCards),
        SP_UPGRADE_CONDITION => team.Exists(card => Enumerable.Range(0, Specials).Any(special => card.m_objSpecialPower.GetDamageLevel(special) < GoodSpecial)),
        _ => false,
    };

    static bool OnlyRivalsHave(eRobotCardTypes type, List<PlayerRobotCardInfo> team, List<RobotCardInfo> rivals) =>
        rivals.Exists(card => card.RobotCardType == type) && !team.TrueForAll(card => card.RobotCardType == type);

    static bool MayRise(PlayerRobotCardInfo card) => (int)card.RobotRank < LastRank;

    static bool HasSynergy(IEnumerable<RobotCardInfo> cards) => PassiveSkills.Instance.SynergyOf(cards) != ePassiveSkills.None;

    /// <summary>Chooses the help and offers it.</summary>
    public void CheckCondition(eSmartSystemConditions condition, List<eRobotCardName> team)
    {
        Offer = condition switch
        {
            GOLD_CONDITION => StrongerRobot(condition, eRobotCardTypes.gold, ePackCardID.GACHA_PACK_1, team),
            SILVER_CONDITION => StrongerRobot(condition, eRobotCardTypes.silver, ePackCardID.GACHA_PACK_2, team),
            SYNERGY_CONDITION => PassiveSkills.Instance.GetAllMatchingSynergyInfo(team).Exists(synergy => !team.TrueForAll(synergy.robotList.Contains))
                ? new(condition, BUY_SYNERGY_PACK, eRobotCardName.none, "") : null,
            PROMOTE_CONDITION => Promotion(team.FindAll(robot => Garage.Instance.Find(robot) is { } card && MayRise(card))),
            SUPPORT_CONDITION => SupportCard(team),
            SP_UPGRADE_CONDITION => Special(team),
            _ => null,
        };
        if (Offer == null)
            return;

        if (Offer.Kind == CARD_AVAILABLE)
            subConditionChecked[condition] = 1;
        SaveToPrefs();
        Offered?.Invoke();
    }

    public static eRobotCardName GetStrongestOwnedCard(IEnumerable<eRobotCardName>? robots) => Strongest(robots ?? [], OwnStrength);

    Help? StrongerRobot(eSmartSystemConditions condition, eRobotCardTypes type, ePackCardID crate, List<eRobotCardName> team)
    {
        eRobotCardName owned = IsAdvised(condition) ? eRobotCardName.none
            : GetStrongestOwnedCard(PlayerGameData.Instance.OwnedRobotCardNameList.Where(robot => IsOf(robot) && !team.Contains(robot) && OwnStrength(robot) > team.Min(OwnStrength)));
        if (owned != eRobotCardName.none)
            return new(condition, CARD_AVAILABLE, owned, $"{owned}");

        eRobotCardName cheap = Strongest(ShopData.Instance.GetDiscountedItems(eProductCategory.ROBOT_CARD)
            .Select(item => Strings.ParseEnum(eRobotCardName.none, item.m_ItemName))
            .Where(robot => IsOf(robot) && IsSold(robot) && PlayerGameData.Instance.GetRobotCardQuantity(robot) == 0),
            robot => RobotCatalogue.Instance.Find(robot)?.Stats ?? 0);
        return cheap != eRobotCardName.none ? new(condition, BUY_CARD_ON_SALE, cheap, $"{cheap}") : new(condition, BUY_GACHA_PACK, eRobotCardName.none, $"{crate}");

        bool IsOf(eRobotCardName robot) => RobotCatalogue.Instance.Find(robot)?.cardType == type;
    }

    Help? Promotion(List<eRobotCardName> team)
    {
        eRobotCardName spare = IsAdvised(PROMOTE_CONDITION) ? eRobotCardName.none
            : GetStrongestOwnedCard(team.Where(robot => PlayerGameData.Instance.GetRobotCardQuantity(robot) > 1));
        if (spare != eRobotCardName.none)
            return new(PROMOTE_CONDITION, CARD_AVAILABLE, spare, $"{spare}");

        return Card(PROMOTE_CONDITION, BUY_CARD_ON_SALE, team.Where(robot => IsSold(robot) && ShopData.Instance.IsItemDiscounted($"{robot}")), "")
            ?? Card(PROMOTE_CONDITION, BUY_CARD, team.Where(IsSold), "");
    }

    static Help? SupportCard(List<eRobotCardName> team)
    {
        IEnumerable<eRobotCardName>[] lacking = Array.ConvertAll(MadeForOne, kind => team.Where(robot => !Has(robot, kind)));
        return MadeForOne.Select((kind, i) => Card(SUPPORT_CONDITION, BUY_CARD_ON_SALE, lacking[i].Where(robot => ShopData.Instance.IsItemDiscounted(robot + kind)), kind))
            .FirstOrDefault(help => help != null)
            ?? MadeForOne.Select((kind, i) => Card(SUPPORT_CONDITION, BUY_CARD, lacking[i], kind)).FirstOrDefault(help => help != null);

        static bool Has(eRobotCardName robot, string kind) =>
            Strings.TryParseMember(robot + kind, out eSupportCardID card) && SupportCardInfo.Instance.IsPlayerHaveThisCard(card);
    }

    /// <summary>The robot whose specials are weakest; the number of the special says how weak.</summary>
    static Help? Special(List<eRobotCardName> team)
    {
        (eRobotCardName robot, int sum) = team.Select(Garage.Instance.Find).OfType<PlayerRobotCardInfo>()
            .Select(card => (card.m_eRobotName, Enumerable.Range(0, Specials).Sum(card.m_objSpecialPower.GetDamageLevel)))
            .DefaultIfEmpty((eRobotCardName.none, int.MaxValue)).MinBy(special => special.Item2);
        return sum < Specials * GoodSpecial ? new(SP_UPGRADE_CONDITION, BUY_CARD, robot, $"{(eSpecialPowerType)(sum / GoodSpecial)}") : null;
    }

    /// <summary>A card for the strongest of these.</summary>
    static Help? Card(eSmartSystemConditions weakness, eSmartSystemSubConditions kind, IEnumerable<eRobotCardName> robots, string card) =>
        GetStrongestOwnedCard(robots) is var robot and not eRobotCardName.none ? new(weakness, kind, robot, robot + card) : null;

    /// <summary>The first of several that are equally strong.</summary>
    static eRobotCardName Strongest(IEnumerable<eRobotCardName> robots, Func<eRobotCardName, float> strength) =>
        robots.Where(robot => strength(robot) > 0).DefaultIfEmpty(eRobotCardName.none).MaxBy(strength);

    static float OwnStrength(eRobotCardName robot) => Garage.Instance.Find(robot)?.CurrentAPS is { } strength ? strength.Armor + strength.Power : 0;

    /// <summary>Whether the shop sells the robot; some can only be won.</summary>
    static bool IsSold(eRobotCardName robot) => RobotVisiblityHandler.Instance.IsSold(robot) && ShopData.Instance.IsReadyForSale($"{robot}");

    /// <summary>Free advice is given only once.</summary>
    bool IsAdvised(eSmartSystemConditions condition) => subConditionChecked.ContainsKey(condition);
}
