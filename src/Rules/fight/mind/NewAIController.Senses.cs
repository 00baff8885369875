using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>What it sees of both robots, and what others may know of it.</content>
public partial class NewAIController
{
    /// <summary>The next blow of its combo; null if it has none left.</summary>
    public eCharacterState? NextBlow => Plan.Combo is [var next, ..] ? next : null;

    /// <summary>Whether it draws back for a light combo, so that the player sees that coming.</summary>
    public bool IsAboutToStrike => Self.state == Stance && NextBlow == LP1;

    public bool IsResting => Plan.RestSeconds > 0;

    /// <summary>
    /// Whether it will rest as soon as it can act. After a combo that has hurt the player, it may cover up instead.
    /// It also waits until the player's robot stands, or the player could not use the rest.
    /// </summary>
    public bool WillRest => Plan.Next == Turn.Rest && Memory.Last != Event.ComboLanded && NextBlow == null && Player.IsAlive && IsPlayerStanding;

    /// <summary>Whether the floor is green: it rests, or has struck the last blow before its rest and need not come nearer first.</summary>
    public bool IsOpen => Plan.RestSeconds > Plan.GraceSeconds || WillRest && IsNear && !Self.Blow.IsComing && Self.state != DashForward;

    bool IsGuarding => Self.state is UpperBlock or UpperBlockReaction;

    /// <summary>Whether a blow of the player is on its way.</summary>
    public bool IsAttacked => Player.Blow.IsComing;

    /// <summary>A light blow is too quick for a guard that is not up yet.</summary>
    bool IsLightBlowComing => IsAttacked && Player.state.IsLight();

    /// <summary>Against a player who strikes without a pause, it always covers up and strikes back.</summary>
    bool IsOutOfPatience => PlayerModel.CombosWithoutPause >= settings.Patience;

    bool CanUseSpecial => PlayerModel.HasRecovered && Self.specialMeter.IsInSpecial;

    /// <summary>Whether the player's last blow is over, but a light blow would land before the player can guard it.</summary>
    bool HasGap => Player.state.IsBlow() && !IsAttacked && !Self.CanRivalGuard(LP1) && Self.Blow.Reaches(LP1);

    /// <summary>False also while the player's robot gets up or tags: a blow that lands right after that could not be guarded.</summary>
    bool IsPlayerStanding => !Player.state.IsDown() && !Player.state.IsTagging();

    /// <summary>Whether a light blow of either robot reaches the other.</summary>
    bool IsNear => Self.Marks.ExcessDistance <= Marks.LeastDash;

    /// <summary>Whether the player is too far away. It does not step into a blow, unless that is too short to reach it.</summary>
    protected bool ShouldComeNearer => !IsNear && (Self.CanAutoAlign() || IsPlayersBlowShort);

    bool IsPlayersBlowShort => Player.state.IsBlow() && !IsAttacked && !Player.Blow.Reaches(Player.state);

    public override void StateSet(eCharacterState state, AnimationController robot)
    {
        if (robot == Self)
        {
            Plan.Adapt(state, Self.prevState);
            Memory.Notice(state);
        }
        else if (robot == Player)
        {
            Memory.NoticePlayer(state);
        }
    }

    public override void OnHitFrame(AnimationController robot)
    {
        if (robot == Player && robot.state is LP1 or HP1)
            PlayerModel.CountCombo();
    }
}
