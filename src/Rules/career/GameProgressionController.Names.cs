namespace Clankdown.Game;

/// <content>The names by which the rest of the game asks for robots, team and what is chosen for the coming fight.</content>
public sealed partial class GameProgressionController
{
    public ref Dictionary<eRobotCardName, PlayerRobotCardInfo> m_objPlayerRobotCardInfoList => ref Garage.Instance.Robots;
    public ref List<PlayerRobotCardInfo> m_objCurrentPlayerRobotCardInfoList => ref Garage.Instance.Team;
    public Dictionary<eRobotCardName, PlayerRobotCardInfo> OwnedRobotCardInfoList => Garage.Instance.Robots;
    public List<eRobotCardName> OwnedRobotCardNameList => PlayerGameData.Instance.OwnedRobotCardNameList;
    public List<eSupportCardID> OwnSupportCardNameList => PlayerGameData.Instance.OwnSupportCardNameList;
    public PlayerRobotCardInfo? GetOwnedRobotCardInfo(eRobotCardName robot) => Garage.Instance.Find(robot);

    public ref List<eSupportCardID> m_eBoostSupportCardNameList => ref Preparation.Instance.Boosts;
    public ref List<eSupportCardID> BoostSupportCardNameList => ref Preparation.Instance.Boosts;
    public ref bool IsEqualizeActive => ref Preparation.Instance.IsEqualized;

    public Dictionary<eRobotCardName, StructRobotBasicInfo> m_objRobotBasicInfoList => RobotCatalogue.Instance.Robots;
    public StructRobotBasicInfo? GetRobotCardBasicInfo(eRobotCardName robot) => RobotCatalogue.Instance.Find(robot);
    public List<eRobotCardName> m_objGoldRobotList => RobotCatalogue.Instance.Of(eRobotCardTypes.gold);
    public List<eRobotCardName> m_objSilverRobotList => RobotCatalogue.Instance.Of(eRobotCardTypes.silver);
    public List<eRobotCardName> m_objBronzeRobotList => RobotCatalogue.Instance.Of(eRobotCardTypes.bronze);

    /// <summary>Levels of achievements that were reached in the last fight.</summary>
    public List<ACHIEVEMENTS> m_InGameAchieventsAccomplished => AchievementsController.EarnedInFight;
}
