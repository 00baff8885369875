namespace Clankdown.Compatibility;

/// <summary>
/// Rewards for reels, offered to players who are stuck, by their place in the career. There is one list for paying players, and one for all others.
/// </summary>
public sealed partial class AdmonetizationRewardSystem
{
    public readonly List<AdmonetizationRewardStructure>[] m_AdMonetizationRewardList = [[], []];

    /// <summary>The tier from which each offer has a button.</summary>
    public readonly eTiers[] m_ButtonApperanceData = new eTiers[2];

    /// <summary>The reward that was found last.</summary>
    public AdmonetizationRewardStructure? m_activeReward;

    AdmonetizationRewardSystem() => ReadData();

    public static AdmonetizationRewardSystem Instance => Single<AdmonetizationRewardSystem>.It ??= new();

    internal int List => IsPaidUser() ? 1 : 0;

    public static void Init() => _ = Instance;

    public bool IsPaidUser() => Globals.UserSpentValue > 0;

    /// <summary>The first row that fits the place and does not ask for more lost fights.</summary>
    public AdmonetizationRewardStructure? CheckAdmonetisationRewardAvailablity(int tier, int ladder, int fight, int attempt) =>
        m_AdMonetizationRewardList[List].Find(row => row.m_Attempts <= attempt && Fits(row, tier, ladder, fight));

    /// <summary>The same, with its card drawn.</summary>
    public AdmonetizationRewardStructure? IsAdmonetisationRewardAvailablity(int tier, int ladder, int fight, int attempt)
    {
        if (CheckAdmonetisationRewardAvailablity(tier, ladder, fight, attempt) is not { } reward)
            return null;

        updateRewardData(reward);
        return m_activeReward = reward;
    }

    /// <summary>Draws the card of a row that only names its kind.</summary>
    public static void updateRewardData(AdmonetizationRewardStructure reward)
    {
        Random chance = App.Current.Random;
        if (reward is { m_eRewardType: eRewardTypes.RobotCard, m_eRobotCardName: eRobotCardName.none })
        {
            reward.m_eRobotCardName = reward.DrawRobot(chance);
        }
        else if (reward is { m_eRewardType: eRewardTypes.SupportCard, m_eSupportCardName: eSupportCardID.None })
        {
            reward.m_eRobotCardName = CardChoice.Robot(chance, reward.RobotsWithCards, reward.m_eRobotStatus, mustBe: reward.m_NeedToChkAllRobots);
            reward.m_eSupportCardName = CardChoice.SupportCard(reward.m_eRobotCardName, reward.m_eSupportCardType);
        }
    }

    public static void ProcessReward(AdmonetizationRewardStructure reward)
    {
        using IDisposable one = Prefs.Together();
        if (reward.m_eRewardType == eRewardTypes.CoinMultiplier)
            GameProgressionController.Instance.m_AdMonetisationCoinBonus = reward.m_fCoinMultiplier;
        else if (reward.m_eRewardType == eRewardTypes.DamageMultiplier)
            GameProgressionController.Instance.m_AdMonetisationDamageMultiplier = reward.m_fDamageMultiplier;
        else
            reward.Gift.Give(eProcessType.GRINDED);
        PlayerGameData.Instance.SaveToPrefs();
    }

    /// <summary>A row for any place fits all. One for a certain ladder of any tier fits only with its fight: a ladder alone says nothing.</summary>
    static bool Fits(AdmonetizationRewardStructure row, int tier, int ladder, int fight)
    {
        bool isAnyTier = row.m_eTierNumber == eTiers.ANY_TIER, isAnyLadder = row.m_eLadderNumber == eLadders.ANY_LADDER,
            isAnyFight = row.m_eFightNumber == eFightNumber.ANY_FIGHT;
        bool isLadderAlone = isAnyTier && !isAnyLadder && isAnyFight;
        return !isLadderAlone && (isAnyTier || (int)row.m_eTierNumber == tier)
            && (isAnyLadder || (int)row.m_eLadderNumber == ladder) && (isAnyFight || (int)row.m_eFightNumber == fight);
    }
}
