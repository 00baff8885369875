namespace Clankdown.Rules;

/// <content>The events that count. The wallet, the workbench and the shop's till raise others.</content>
public abstract partial class QuestTarget
{
    // in the ring: the places of both robots in their teams, then what each of them does
    public static ref Action<int, int, eCharacterState, eCharacterState>? OnReactionSetStateEvent => ref App.State<Live>().Reaction;
    public static ref Action<int, int, eCharacterState, eCharacterState>? OnTagInEvent => ref App.State<Live>().TagIn;
    public static ref Action<int, int, eCharacterState, eCharacterState>? OnKnockDownEvent => ref App.State<Live>().KnockDown;
    public static ref Action<int, int, Result>? OnFightEndEvent => ref App.State<Live>().FightEnd;
    public static ref Action<int, int, float>? OnQTEStoppedEvent => ref App.State<Live>().QTEStopped;

    // in the menu
    public static ref Action<eRobotCardName, int>? OnRobotLevelUpEvent => ref App.State<Live>().RobotLevelUp;
    public static ref Action<eRobotCardName, eRobotCardName, eRobotCardName>? OnRobotsEquippedEvent => ref App.State<Live>().RobotsEquipped;

    sealed class Live
    {
        public Action<int, int, eCharacterState, eCharacterState>? Reaction, TagIn, KnockDown;
        public Action<int, int, Result>? FightEnd;
        public Action<int, int, float>? QTEStopped;
        public Action<eRobotCardName, int>? RobotLevelUp;
        public Action<eRobotCardName, eRobotCardName, eRobotCardName>? RobotsEquipped;
    }
}
