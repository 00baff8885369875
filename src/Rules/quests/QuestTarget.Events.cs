namespace Clankdown.Rules;

/// <content>The events that count. The wallet, the workbench and the shop's till raise others.</content>
public abstract partial class QuestTarget
{
    public static ref Action<RingEvent>? HappenedInRing => ref App.State<Live>().HappenedInRing;
    public static ref Action<eRobotCardName, int>? OnRobotLevelUpEvent => ref App.State<Live>().RobotLevelUp;
    public static ref Action<eRobotCardName, eRobotCardName, eRobotCardName>? OnRobotsEquippedEvent => ref App.State<Live>().RobotsEquipped;

    sealed class Live
    {
        public Action<RingEvent>? HappenedInRing;
        public Action<eRobotCardName, int>? RobotLevelUp;
        public Action<eRobotCardName, eRobotCardName, eRobotCardName>? RobotsEquipped;
    }
}
