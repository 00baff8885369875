namespace Clankdown.Compatibility;

/// <summary>Older names for a robot's side and its rival. Each part of a robot had its own, and was told of each new rival.</summary>
public static class RivalNames
{
    extension(AnimationController robot)
    {
        public ePlayerType m_ePlayerType { get => (ePlayerType)robot.Side; set { } }
        public ePlayerType PlayerType => robot.m_ePlayerType;
        public AnimationController opponentAnimController => robot.Rival;
        public AnimationController? OppAnimController => robot.Rival;
        public Node opponent => robot.Rival.Node;
        public Node? Opponent => robot.Rival.Node;
        public CollisionController opponentCollisionController => robot.Rival.Node.GetOrAdd<CollisionController>();
        public void InitOtherCompObject() => robot.SetSwipeReferences();

        /// <param name="forced">The damage; 0: that of the rival's blow.</param>
        public void UpdateDamageOccured(float forced)
        {
            if (forced != 0 || robot.state.IsHitReaction() || robot.state.IsGuardedHit())
                robot.m_objHealthSystem.SetDamageInflicted(forced != 0 ? forced : GameCalculation.Instance.GetDamageValue(robot.Rival.Power, robot.Rival.state, robot.state.IsGuardedHit()), eDamageType.lp_hp, bShowDamage: true);
        }
    }

    extension(RobotHealthSystem health)
    {
        public AnimationController m_objAnimController => health.Robot;
        public void Tag_Setup(AnimationController robot) { }
        public void InitHealthSystemSpecs(RobotCardInfo card, ePlayerType side) => health.InitHealthSystemSpecs(health.Robot.Fight.Chosen.StrengthOf(card));
    }

    extension(SpecialPowerMeter meter)
    {
        public void PerformSpecialMove(int special) => meter.Robot.Special.Try(StateGroups.Specials[special]);
        public AnimationController m_objAnimController => meter.Robot;
        public AnimationController m_objOppnAnimController => meter.Robot.Rival;
        public void Tag_Setup(AnimationController own, AnimationController rival) => meter.SpecialPowerPoints = 0;
        public void Tag_Assign(AnimationController own, AnimationController rival) { }

        /// <summary>Adds the points for the blow or the special to which the robot reacts.</summary>
        public void UpdateSPP() =>
            Array.ForEach([meter, meter.Robot.Rival.specialMeter], each => each.Hear(FightEvent.News(meter.Robot.Rival, RingMoment.Landed)));
    }

    extension(NewAIController mind)
    {
        public AnimationController myAnimController => Fights.Running!.Robots.First(robot => robot.m_objAIComponent == mind);
        public AnimationController oppAnimController => mind.myAnimController.Rival;
        public void Tag_Setup(AnimationController own, AnimationController player) => mind.settings.Parse();
        public void Tag_Assign(AnimationController own, AnimationController player) { }
    }

    extension(AnimationEvents it)
    {
        public static HashSet<string>? Tag_eventAdddedAnimList => Fights.Running is { } fight
            ? [.. fight.Robots.SelectMany(robot => robot.ClipPlayer.Clips).Where(clip => clip.Events.Count > 0).Select(clip => clip.Name)]
            : null;
        public AnimationController animController => it.Node.Own<AnimationController>();
        public AnimationController opponentAnimController => it.animController.Rival;
        public AnimationController? GetOpponentAnimCntr() => it.animController.Rival;
        public void Tag_Setup(AnimationController own, AnimationController rival) { }
        public void Tag_Assign(AnimationController own, AnimationController rival) { }
    }

    extension(RobotData robot) { public CollisionController m_objCc => robot.m_goRobot.GetOrAdd<CollisionController>(); }
    extension(RobotConfig robot) { public int robotType => (int)(robot.Torso?.Get<AnimationController>()?.Side ?? RobotType.PLAYER); }

    extension(FightAnalysisData fight)
    {
        public static FightAnalysisData Instance => CurrentFight.Record;
        public bool IsPlayerWon() => fight.IsWon;

        /// <summary>-1 until the fight is over.</summary>
        public ePlayerType m_ePlayerWon
        {
            get => fight.End switch { FightEnd.Won => ePlayerType.USER_ROBOT, FightEnd.Lost or FightEnd.TimeUp => ePlayerType.OPPONENT_ROBOT, _ => (ePlayerType)(-1) };
            set => fight.End = value switch { ePlayerType.USER_ROBOT => FightEnd.Won, ePlayerType.OPPONENT_ROBOT => FightEnd.Lost, _ => FightEnd.None };
        }
    }
}

/// <summary>The side of a robot in the ring.</summary>
public enum ePlayerType { USER_ROBOT, OPPONENT_ROBOT }

/// <summary>Takes the rival's blows.</summary>
public sealed class CollisionController : Component
{
    public AnimationController myAnimController => Node.Own<AnimationController>();
    public AnimationController opponentAnimController => myAnimController.Rival;
    public Node opponent => opponentAnimController.Node;

    public void Tag_Setup(AnimationController own, AnimationController rival) { }
    public void Tag_Assign(AnimationController own, AnimationController rival) { }

    /// <summary>True if the blow finds the robot, even if that does not move it.</summary>
    public bool CollisionDetection()
    {
        if (myAnimController.state.IsTagging())
            return false;

        myAnimController.SetState(GetReactionState());
        myAnimController.UpdateDamageOccured(0);
        return true;
    }

    public eCharacterState GetReactionState()
    {
        AnimationInfo blow = opponentAnimController.Frames;
        eCharacterState state = myAnimController.state;
        return state.IsTagging() ? eCharacterState.None
            : state == eCharacterState.CounterBlock ? blow.oppoentCounterBlockReactionState
            : state.IsGuard() || state.IsGuardedHit() ? blow.opponentBlockReactionState
            : blow.opponentReactionState;
    }
}

/// <summary>The rivals of one fight, ready to fight.</summary>
public sealed class StructOpponentTeam
{
    public List<RivalRobotCardInfo> m_objOpponentRobotTeamList = [];
}
