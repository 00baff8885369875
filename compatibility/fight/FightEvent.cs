namespace Clankdown.Compatibility;

/// <summary>What older skills hear: a robot has done something. If it has caught a blow with its guard, that is the deed, not the blow.</summary>
readonly record struct FightEvent(FightMoment At, AnimationController? Robot = null, eCharacterState State = eCharacterState.None)
{
    /// <summary>Null if older skills hear nothing of it.</summary>
    public static FightEvent? Of(RingEvent news) => news.At switch
    {
        RingMoment.Start => new(FightMoment.Start),
        RingMoment.Step => new(FightMoment.Step),
        RingMoment.Landed when news.Reaction.IsGuardedHit() => new(FightMoment.Deed, RobotOf(news.On), news.Reaction),
        RingMoment.Landed or RingMoment.Tagged => new(FightMoment.Deed, RobotOf(news.By), news.Move),
        RingMoment.QuickTime => new(FightMoment.QuickTimeEnd, RobotOf(news.By), news.Move),
        RingMoment.Felled => new(FightMoment.Beaten, RobotOf(news.On)),
        RingMoment.KnockedOut => new(FightMoment.Deed, RobotOf(news.On), eCharacterState.GetOutBack),
        _ => null,
    };

    /// <summary>The same for today's skills.</summary>
    public static RingEvent Today(AnimationController robot, eCharacterState state, bool afterEvent) =>
        afterEvent ? News(robot, RingMoment.QuickTime) with { Move = state }
        : state.IsGuardedHit() ? News(robot.Rival, RingMoment.Landed) with { Reaction = state }
        : News(robot, state.IsGetOut() ? RingMoment.Tagged : RingMoment.Landed) with { Move = state, Reaction = eCharacterState.None };

    /// <summary>What a robot does to its rival now.</summary>
    public static RingEvent News(AnimationController robot, RingMoment at) =>
        new(at, RecordOf(robot), RecordOf(robot.Rival), robot.state, robot.Rival.state, robot.Health, robot.Rival.Health);

    static RobotFightAnalysis RecordOf(AnimationController robot) => (robot.IsPlayers ? robot.Fight.Report.Players : robot.Fight.Report.Opponents)[robot.robotIndex];

    static AnimationController RobotOf(RobotFightAnalysis record) => Fights.Running!.Robots.First(robot => RecordOf(robot) == record);
}

enum FightMoment
{
    Start,
    Step,
    Deed,
    QuickTimeEnd,
    Beaten,
}
