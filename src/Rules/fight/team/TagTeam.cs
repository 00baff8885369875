namespace Clankdown.Rules;

/// <summary>One side of a fight: its robots, which of them is in the ring, and the tag cooldown.</summary>
public sealed class TagTeam(TagTeamController fight, RobotType side)
{
    /// <summary>The robots in their order.</summary>
    public readonly List<RobotData> Robots = [];

    /// <summary>Indices of the robot in the ring and of the one that left it last; -1: none yet.</summary>
    public int Current = -1, Previous = -1;

    /// <summary>Whether it has taken a third special in this fight. The next ones hurt less.</summary>
    public bool HasTakenThirdSpecial;

    /// <summary>The rest of the cooldown in real seconds.</summary>
    public float LockSeconds;

    public RobotType Side { get; } = side;
    public TagTeam Rivals => this == fight.Players ? fight.Opponents : fight.Players;

    public RobotData InRing => Robots[Current];

    /// <summary>The robot in the ring as it fights: what it does now, and what it has left.</summary>
    public AnimationController Fighter => InRing.m_acRobot;

    public bool IsLocked => LockSeconds > 0;

    /// <summary>The healthiest robot on the bench, by its share of health; null if nobody there can fight.</summary>
    public RobotData? Reserve
    {
        get
        {
            RobotData? best = null;
            for (int i = 0; i < Robots.Count; i++)
            {
                bool canFight = i != Current && Robots[i].IsAlive;
                if (canFight && (best == null || Robots[i].Health > best.Health))
                    best = Robots[i];
            }
            return best;
        }
    }

    /// <summary>Whether somebody on the bench can still fight.</summary>
    public bool HasReserve => Reserve != null;

    public int CountBeaten()
    {
        int beaten = 0;
        foreach (RobotData robot in Robots)
            beaten += robot.IsAlive ? 0 : 1;
        return beaten;
    }

    public bool IsBeaten => !HasReserve && (Current < 0 || !InRing.IsAlive);

    /// <summary>Whether a tag would interrupt neither robot.</summary>
    public bool IsFreeToTag
    {
        get
        {
            (AnimationController own, AnimationController rival) = (Fighter, Rivals.Fighter);
            return own.bIsReadyToAct && !own.state.IsHitReaction() && !own.state.IsSpecialReaction() && !own.state.IsBlow()
                && !rival.state.IsOfSpecial() && !(rival.state.IsHeavy() && rival.Blow.IsComing);
        }
    }

    public void Enter(int index) => (Previous, Current) = (Current, index);

    /// <summary>Hides the robot that left the ring last.</summary>
    public void HidePrevious()
    {
        if (Previous >= 0)
            Robots[Previous].m_goParent.On = false;
    }

    /// <summary>The cooldown counts real time, also in slow motion, but no pause.</summary>
    public void CountLock()
    {
        if (Clock.Game.Scale > 0)
            LockSeconds = Math.Max(0, LockSeconds - Clock.Real.Step);
    }
}
