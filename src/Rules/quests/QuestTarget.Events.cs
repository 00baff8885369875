namespace Clankdown.Rules;

/// <content>The events that objectives react to, and those that they raise.</content>
public partial class QuestTarget
{
    // in the ring: the places of both robots in their teams, then what each of them does
    public static ref Action<int, int, eCharacterState, eCharacterState>? OnReactionSetStateEvent => ref App.State<Live>().Reaction;
    public static ref Action<int, int, eCharacterState, eCharacterState>? OnTagInEvent => ref App.State<Live>().TagIn;
    public static ref Action<int, int, eCharacterState, eCharacterState>? OnKnockDownEvent => ref App.State<Live>().KnockDown;
    public static ref Action<int, int, Result>? OnFightEndEvent => ref App.State<Live>().FightEnd;
    public static ref Action<int, int, float>? OnQTEStoppedEvent => ref App.State<Live>().QTEStopped;

    public static void FireOnReactionSetStateEvent(int player, int opponent, eCharacterState playerState, eCharacterState opponentState) =>
        OnReactionSetStateEvent?.Invoke(player, opponent, playerState, opponentState);
    public static void FireOnTagInEvent(int player, int opponent, eCharacterState playerState, eCharacterState opponentState) =>
        OnTagInEvent?.Invoke(player, opponent, playerState, opponentState);
    public static void FireOnKnockDownEvent(int player, int opponent, eCharacterState playerState, eCharacterState opponentState) =>
        OnKnockDownEvent?.Invoke(player, opponent, playerState, opponentState);
    public static void FireOnFightEndEvent(int player, int opponent, Result result) => OnFightEndEvent?.Invoke(player, opponent, result);
    public static void FireOnQTEStoppedEvent(int player, int opponent, float share) => OnQTEStoppedEvent?.Invoke(player, opponent, share);

    // in the menu: most of these are raised where it happens, by the wallet, a robot or the till
    public static ref Action<ePurchaseType, eProcessType, int>? OnEarnEvent => ref Wallet.Earned;
    public static ref Action<ePurchaseType, eProcessType, int>? OnSpendEvent => ref Wallet.Spent;
    public static ref Action<eProductCategory, string, int>? OnItemPurchasedEvent => ref Till.HandedOver;
    public static ref Action<eRobotCardName, int>? OnRobotLevelUpEvent => ref App.State<Live>().RobotLevelUp;
    public static ref Action<eRobotCardName, eSpecialPowerType>? OnUnlockSPEvent => ref Workbench.Opened;
    public static ref Action<eRobotCardName, eSpecialPowerType, int>? OnUpgradeSPEvent => ref Workbench.Strengthened;
    public static ref Action<eRobotCardName, eRobotRanks>? OnRobotRankUpEvent => ref Workbench.Promoted;
    public static ref Action<eRobotCardName, eRobotCardName, eRobotCardName>? OnRobotsEquippedEvent => ref App.State<Live>().RobotsEquipped;

    public static void FireOnRobotLevelUpEvent(eRobotCardName robot, int level) => OnRobotLevelUpEvent?.Invoke(robot, level);
    public static void FireOnUnlockSPEvent(eRobotCardName robot, eSpecialPowerType special) => OnUnlockSPEvent?.Invoke(robot, special);
    public static void FireOnRobotsEquippedEvent(eRobotCardName first, eRobotCardName second, eRobotCardName third) =>
        OnRobotsEquippedEvent?.Invoke(first, second, third);

    // what the objectives themselves report: whose they are, and how far
    public static ref Action<int, float, float, float>? OnQuestTargetProgressEvent => ref App.State<Live>().TargetProgress;
    public static ref Action<int, float, float>? OnQuestTargetCompletedEvent => ref App.State<Live>().TargetCompleted;

    public static void FireOnQuestTargetProgress(int section, float set, float quest, float progress) =>
        OnQuestTargetProgressEvent?.Invoke(section, set, quest, progress);
    public static void FireOnQuestTargetCompleted(int section, float set, float quest) => OnQuestTargetCompletedEvent?.Invoke(section, set, quest);

    sealed class Live
    {
        public Action<int, int, eCharacterState, eCharacterState>? Reaction, TagIn, KnockDown;
        public Action<int, int, Result>? FightEnd;
        public Action<int, int, float>? QTEStopped;
        public Action<int, float, float, float>? TargetProgress;
        public Action<int, float, float>? TargetCompleted;
        public Action<eRobotCardName, int>? RobotLevelUp;
        public Action<eRobotCardName, eRobotCardName, eRobotCardName>? RobotsEquipped;
    }
}
