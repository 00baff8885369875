namespace Clankdown.Rules;

/// <summary>Extra rewards of the career. Each is paid only once.</summary>
public sealed partial class FightRewardSystem
{
    public List<StructFightReward> m_FightRewardList = [];
    public List<StructFightReward> m_CurrentFightRewardList = [];
    public List<StructFightReward> m_CurrentladderRewardList = [];
    public List<StructFightReward> m_CurrentTierRewardList = [];

    /// <summary>The kind of rewards that is shown and paid next.</summary>
    public eFightRewardCatagery m_eCurrentRewardType;

    public FightRewardSystem()
    {
        ReadFile();
        PopulateRewardList(new(0, 0), eFightRewardCatagery.FightReward);
    }

    public static FightRewardSystem Instance => App.State<FightRewardSystem>();

    public static void Init() => _ = Instance;

    public void PopulateRewardList(CareerPlace fight, eFightRewardCatagery type)
    {
        if (CurrentList(type) is not { } current)
            return;

        current.Clear();
        current.AddRange(GetRewardListOfCatagery(fight, type));
    }

    public void PopulateAllCatageryRewardList(CareerPlace fight)
    {
        for (eFightRewardCatagery type = eFightRewardCatagery.FightReward; type <= eFightRewardCatagery.TierReward; type++)
            PopulateRewardList(fight, type);
    }

    /// <summary>A fight's rewards that were not collected yet.</summary>
    public List<StructFightReward> GetRewardListOfCatagery(CareerPlace fight, eFightRewardCatagery type) =>
        m_FightRewardList.FindAll(reward =>
            reward.Place == fight && reward.m_eRewardCatagery == type && !PlayerGameData.Instance.CheckIsRewardCollected((int)reward.m_eFightRewardID));

    public bool isThereAnyRewardForThisCatagery(eFightRewardCatagery type) => CurrentList(type) is { Count: > 0 };

    /// <summary>Makes a kind of rewards the current one. Returns false if there are none to collect.</summary>
    public bool TurnTo(eFightRewardCatagery type)
    {
        if (!isThereAnyRewardForThisCatagery(type))
            return false;

        m_eCurrentRewardType = type;
        return true;
    }

    /// <summary>The next reward to show, with its random card drawn. What has been drawn stays.</summary>
    public StructFightReward? GetCurrentRewardData()
    {
        if (CurrentList(m_eCurrentRewardType) is not [var reward, ..])
            return null;

        updateRewardData(reward);
        return reward;
    }

    public void UpdateRewardList()
    {
        if (CurrentList(m_eCurrentRewardType) is { Count: > 0 } rewards)
            rewards.RemoveAt(0);
    }

    /// <summary>Pays a reward and marks it as collected.</summary>
    public void ProcessReward(StructFightReward reward)
    {
        if (reward.Gift.Give(eProcessType.GRINDED))
            PlayerGameData.Instance.SetFightRewardAsCollected((int)reward.m_eFightRewardID, true);
        else
            Log.Warning($"{reward.m_eFightRewardID} pays nothing: {reward}");
    }

    /// <summary>All rewards of the current kind, with their cards drawn.</summary>
    public IReadOnlyList<StructFightReward> DrawAll()
    {
        List<StructFightReward> rewards = [.. CurrentList(m_eCurrentRewardType) ?? []];
        rewards.ForEach(updateRewardData);
        return rewards;
    }

    /// <summary>Pays all rewards of the current kind, each marked as paid in the same write, and reported before the next is paid.</summary>
    public void PayAll(Action<StructFightReward> count)
    {
        using IDisposable one = Prefs.Together();
        for (; GetCurrentRewardData() is { } reward; UpdateRewardList())
        {
            ProcessReward(reward);
            count(reward);
        }
    }

    public void updateRewardData(StructFightReward reward)
    {
        if (reward is { m_eRewardType: eRewardTypes.RobotCard, m_eRobotCardName: eRobotCardName.none })
            reward.m_eRobotCardName = DrawRobot(reward);
        else if (reward is { m_eRewardType: eRewardTypes.SupportCard, m_eSupportCardName: eSupportCardID.None })
            reward.m_eSupportCardName = CardChoice.SupportCard(GetRobotNameToGiveSupportCard(reward.RobotsWithCards, reward), reward.m_eSupportCardType);
    }

    /// <summary>A robot with the status that the reward asks for; if there is none, any robot, unless all were considered.</summary>
    public eRobotCardName GetRobotNameToGiveSupportCard(List<eRobotCardName> robotList, StructFightReward reward) =>
        reward.m_eRobotStatus == eRobotStatus.any ? eRobotCardName.none
        : CardChoice.Robot(ChanceOf(reward), robotList, reward.m_eRobotStatus, mustBe: reward.m_NeedToChkAllRobots);

    /// <summary>The very first reward helps the team that has just won.</summary>
    static eRobotCardName DrawRobot(StructFightReward reward)
    {
        PlayerRobotCardInfo? bronze = reward is not { m_eFightRewardID: eFightRewardID.Reward_1, m_NeedToChkAllRobots: true } ? null
            : Garage.Instance.Team.Find(robot => robot.RobotCardType == eRobotCardTypes.bronze);
        return bronze?.m_eRobotName ?? reward.DrawRobot(ChanceOf(reward));
    }

    static Random ChanceOf(StructFightReward reward) => Luck.Of((int)reward.m_eFightRewardID);

    List<StructFightReward>? CurrentList(eFightRewardCatagery type) => type switch
    {
        eFightRewardCatagery.FightReward => m_CurrentFightRewardList,
        eFightRewardCatagery.LadderReward => m_CurrentladderRewardList,
        eFightRewardCatagery.TierReward => m_CurrentTierRewardList,
        _ => null,
    };
}
