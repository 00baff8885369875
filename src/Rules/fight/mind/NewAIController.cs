using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The opponent AI: moves one robot of the rival's team. It always has the same plan: it may cover up, then it rests, and then it strikes a combo.
/// Blows change that plan (<see cref="Hear"/>), and <see cref="Step"/> carries it out. docs/rivals.md has the same rules in words.
/// </summary>
/// <param name="settings">Its odds.</param>
public class NewAIController(AnimationController self, NewAISettings settings)
{
    protected const float DrawBackSeconds = 0.25f;      // a light blow alone is too quick to be seen coming; and the player's, begun on green, still lands
    const float FarBehind = 0.4f;               // with so much less health left than the player's robot, it covers up most often
    const float SpecialOdds = 70;               // per cent; a rival that waits now and then has a stronger one later
    const float BreakOffOdds = 50;              // else nobody could lose who guards each combo to its end

    static readonly eCharacterState[] Light = [LP1, LP2, LP3, LP4], Heavy = [HP1, HP2, HP3], Specials = [SP1, SP2, SP3];

    public NewAISettings settings = settings;

    // its plan

    internal Act Next = Act.Rest;

    /// <summary>How long it still rests.</summary>
    internal float RestSeconds = DrawBackSeconds;

    /// <summary>The blows, or the special, with which it strikes.</summary>
    internal ArraySegment<eCharacterState> Combo = Light;

    /// <summary>What it does as soon as it can: one act after the other, and then again from the first.</summary>
    internal enum Act
    {
        /// <summary>It raises its guard or a shield.</summary>
        CoverUp,

        /// <summary>It stands open, on a green floor, and every light blow lands.</summary>
        Rest,

        /// <summary>It begins its combo, or goes on with it.</summary>
        Strike,
    }

    /// <summary>The robot that it moves.</summary>
    internal AnimationController Self { get; } = self;

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Player => Self.Rival;


    // what it plans

    /// <summary>A blow has landed.</summary>
    internal void Hear(RingEvent news)
    {
        if (news.At != RingMoment.Landed)
            return;

        if (news.By != Self.Record)
        {
            Plan();
            bool strikesBack = news.HasMetGuard && (news.Met == CounterBlock || IsOutOfPatience || Happens(settings.StrikeBack));
            if (strikesBack)
                Next = Act.Strike;
        }
        else if (news.HasMetGuard)
        {
            if (Next != Act.Strike)
                Next = Act.Rest;        // whoever guards a whole combo may strike now
            else if (Happens(BreakOffOdds))
                (Next, Combo) = (Act.CoverUp, PickCombo());
        }
    }

    /// <summary>Begins anew: it may cover up, rests, and strikes.</summary>
    internal void Plan()
    {
        Next = WantsCover() ? Act.CoverUp : Act.Rest;
        RestSeconds = float.Lerp(settings.IdleSeconds.Min, settings.IdleSeconds.Max, FightChance.Random.Unit());
        Combo = PickCombo();
    }

    /// <summary>Whether it covers up now: more often while it is losing, and always against a player who strikes without a pause.</summary>
    internal bool WantsCover() => IsOutOfPatience || Happens(float.Lerp(settings.CoverUp.Easy, settings.CoverUp.Hard, Need));

    /// <summary>Dynamic difficulty during a fight: from 0, if it has as much health left as the player's robot or more, to 1, if it is far behind.</summary>
    public float Need => Math.Clamp((Player.Health - Self.Health) / FarBehind, 0, 1);

    bool IsOutOfPatience => Self.Fight.PlayerModel.CombosWithoutPause >= settings.Patience;

    /// <summary>The best special that it has the points for, or the first blows of a heavy or a light combo.</summary>
    ArraySegment<eCharacterState> PickCombo()
    {
        if (Self.specialMeter.IsInSpecial && Happens(SpecialOdds))
            return new(Specials, Math.Min(Self.specialMeter.FullSections, Specials.Length) - 1, 1);

        eCharacterState[] blows = Happens(settings.Heavy) ? Heavy : Light;
        float count = float.Lerp(settings.Blows.Min, settings.Blows.Max + 1, FightChance.Random.Unit());
        return new(blows, 0, Math.Clamp((int)count, 1, blows.Length));
    }

    static bool Happens(float percent) => FightChance.Percent() < percent;


    // what it does

    internal virtual void Step()
    {
        if (!Self.Fight.IsRunning && !Self.Fight.IsPaused)
            Plan();         // until the bell rings, or a robot has entered the ring
        bool canAct = Self.Fight.IsRunning && !Self.Fight.QuickTime.IsActive && Self.bIsReadyToAct && Self.IsAlive && Player.IsAlive;
        if (!canAct || IsCovered)
            return;

        if (Next == Act.Strike)
            Strike();
        else if (!IsPlayerStanding)
            return;         // the rest only counts while the player can use it
        else if (ShouldComeNearer)
            ComeNearer();
        else if (Next == Act.CoverUp)
            CoverUp();
        else
            Rest();
    }

    /// <summary>Begins the next blow of its combo, or its special. If the blow does not reach the player's robot, the combo is over.</summary>
    void Strike()
    {
        eCharacterState blow = Combo[0];
        bool isInReach = blow.IsSpecial() || Self.Blow.Reaches(blow);
        if (isInReach && Combo.Count > 1)
            Combo = Combo[1..];
        else
            Plan();

        if (blow.IsSpecial())
            Self.Special.Try(blow);
        else if (isInReach)
            Self.SetState(blow);
    }

    void ComeNearer()
    {
        if (Player.state.IsBlow())
            Next = Act.CoverUp;         // the next blow might meet it there
        Self.Footwork.Dash(Self.Footwork.ExcessDistance);
    }

    /// <summary>Raises a shield, after which it strikes. But if a blow is on its way, the player could not see that in time: then it guards, and rests.</summary>
    void CoverUp()
    {
        if (!Self.SetState(IsAttacked ? UpperBlock : CounterBlock))
            return;

        Next = Act.Rest;
        if (Self.state == CounterBlock)
            RestSeconds = DrawBackSeconds;
    }

    void Rest()
    {
        Self.SetState(Stance);
        RestSeconds -= Clock.Game.Step;
        if (RestSeconds <= 0)
            Next = Act.Strike;
    }


    // what it sees

    /// <summary>Whether a blow of the player is on its way.</summary>
    public bool IsAttacked => Player.Blow.IsComing;

    /// <summary>Whether it keeps its shield up, or its guard until the player's combo is over. To strike back, it uses the first gap.</summary>
    bool IsCovered => Self.state == CounterBlock ? Next != Act.Strike
        : Self.IsGuarding && Player.state.IsBlow() && !ShouldComeNearer && !(Next == Act.Strike && HasGap);

    /// <summary>Whether a light blow would land before the player can guard it: between two combos, or while a heavy one begins.</summary>
    bool HasGap => (!IsAttacked || Player.state == HP1) && !Self.CanRivalGuard(LP1);

    bool IsPlayerStanding => !Player.state.IsOfSpecial() && !Player.state.IsDown() && !Player.state.IsTagging() && !Player.state.IsHitReaction();

    /// <summary>Whether a light blow of either robot reaches the other.</summary>
    bool IsNear => Self.Footwork.ExcessDistance <= Footwork.LeastDash;

    /// <summary>Whether the player is too far away. It does not step into a blow, unless that is too short to reach it.</summary>
    bool ShouldComeNearer => !IsNear && (Self.CanAutoAlign() || Player.Blow.FellShort);


    // what others see

    /// <summary>The end of its rest is no longer green.</summary>
    internal bool DrawsBack => Next == Act.Rest && RestSeconds <= DrawBackSeconds;

    /// <summary>The blow that it strikes next.</summary>
    public eCharacterState NextBlow => Combo[0];

    public RivalIntent Intent => Next switch
    {
        _ when !Self.Fight.IsRunning || Self.IsGuarding || Self.state == CounterBlock => RivalIntent.None,
        Act.Rest when DrawsBack => NextBlow == LP1 ? RivalIntent.DrawsBack : RivalIntent.None,
        Act.Rest when !Self.Blow.IsComing && IsPlayerStanding && IsNear => RivalIntent.Rests,
        Act.Strike => RivalIntent.StrikesOn,
        _ => RivalIntent.None,
    };
}
