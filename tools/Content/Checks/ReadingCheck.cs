namespace Clankdown.Tools;

/// <summary>Whether the game's own readers can use every file: what they would write into the log is a mistake.</summary>
static class ReadingCheck
{
    static readonly Action[] Readers =
    [
        () => _ = GameCalculation.Instance,
        PurchaseData.Init,
        PassiveSkills.Init,
        FightRewardSystem.Init,
        () => EachRobot(robot => _ = new RobotCardInfo(robot.ToString(), loadDataFromFile: true)),
        () => EachTier(tier => TierDataLoader.Instance.LoadLadderData((int)tier)),
        () => _ = EqualizeCost.Instance,
        () => _ = TotalLadderReward.Instance,
        () => _ = TotalTierReward.Instance,
        SupportCardInfo.Init,
        () => ShopData.Init(),
        PlayerGameData.Init,
        BuffSystem.Init,
        () => QTEventManager.Instance.QTEventAnalyser.Init(),
        () => InputTreeLoader.Load("default"),
        GameProgressionController.Init,
    ];

    public static IEnumerable<string> Find()
    {
        HeadlessHost host = new();
        using App game = new(host);
        foreach (Action read in Readers)
            read();
        return [.. host.Errors.Select(error => "content/data/" + error)];
    }

    static void EachRobot(Action<eRobotCardName> read)
    {
        foreach (eRobotCardName robot in Enum.GetValues<eRobotCardName>().Where(r => r >= 0))
            read(robot);
    }

    static void EachTier(Action<eTiers> read)
    {
        for (eTiers tier = eTiers.Tier1; tier <= eTiers.Tier9; tier++)
            read(tier);
    }
}
