namespace Clankdown.Rules;

/// <summary>One side of a fight: its robots, which of them is in the ring, and the tag cooldown.</summary>
public sealed class TagTeam(TagTeamController fight, RobotType side)
{
    /// <summary>The robots in their order.</summary>
    public readonly List<AnimationController> Robots = [];

    /// <summary>Indices of the robot in the ring and of the one that left it last; -1: none yet.</summary>
    public int Current = -1, Previous = -1;

    /// <summary>Whether it has taken a third special in this fight. The next ones hurt less.</summary>
    public bool HasTakenThirdSpecial;

    /// <summary>The rest of the cooldown in real seconds.</summary>
    public float LockSeconds;

    public TagTeamController Fight { get; } = fight;
    public RobotType Side { get; } = side;
    public TagTeam Rivals => this == Fight.Players ? Fight.Opponents : Fight.Players;

    /// <summary>The robot in the ring.</summary>
    public AnimationController Fighter => Robots[Current];

    public bool IsLocked => LockSeconds > 0;

    /// <summary>The healthiest robot on the bench, by its share of health; null if nobody there can fight.</summary>
    public AnimationController? Reserve
    {
        get
        {
            AnimationController? best = null;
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
        foreach (AnimationController robot in Robots)
            beaten += robot.IsAlive ? 0 : 1;
        return beaten;
    }

    public bool IsBeaten => !HasReserve && (Current < 0 || !Fighter.IsAlive);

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

    /// <summary>Builds a robot. Only how it takes the specials of a rival is loaded later, when they meet.</summary>
    /// <param name="bench">The node of the team.</param>
    /// <param name="home">Where it stands when the fight begins.</param>
    internal void Add(RobotCardInfo card, Node bench, Node home)
    {
        RobotConfig model = new(card);
        model.LoadFightClips();
        Node body = model.Torso ?? throw new InvalidOperationException($"{card.m_strRobotName} has no model");
        body.Name = (Side == RobotType.OPPONENT ? "Opponent_" : "Player_") + body.Name;
        body.Layer = Footwork.RobotLayer;
        body.Add<Capsule>().Radius = card.Info.InnerRadius;
        body.MoveTo(new Node($"{Robots.Count}", bench));

        AnimationController robot = body.Add(new AnimationController(this, model));
        robot.m_objHealthSystem.InitHealthSystemSpecs(Fight.Chosen.StrengthOf(card));
        robot.specialMeter.SetMaxSpp(Fight.Rules.ContainsKey(SpecialRule.AllSpecials) ? eSpecialPowerType.SP_3 : card.m_objSpecialPower.MaxSPUnlockLevel);
        robot.specialMeter.ResetSPPRegenUnit();
        body.Add(new ClipEvents(robot));
        if (Side == RobotType.OPPONENT)
            robot.m_objAIComponent = Fight.Chosen.Mind == LessonFight.PracticeMind ? new PracticeMind(robot) : new NewAIController(robot, NewAISettings.Load(Fight.Chosen.Mind));
        body.World = robot.Footwork.Home = home.World;
        body.WorldRotation = robot.Footwork.HomeTurn = home.WorldRotation;
        Robots.Add(robot);
        robot.IsShown = false;
    }

    public void Enter(int index) => (Previous, Current) = (Current, index);

    /// <summary>Hides the robot that left the ring last.</summary>
    public void HidePrevious()
    {
        if (Previous >= 0)
            Robots[Previous].IsShown = false;
    }

    /// <summary>The cooldown counts real time, also in slow motion, but no pause.</summary>
    public void CountLock()
    {
        if (Clock.Game.Scale > 0)
            LockSeconds = Math.Max(0, LockSeconds - Clock.Real.Step);
    }
}
