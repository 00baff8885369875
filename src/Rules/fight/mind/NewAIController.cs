using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The opponent AI, for one robot of the rival's team. It sees what has happened (<see cref="Memory"/>), chooses by the odds of its works
/// (<see cref="NewAISettings"/>), and acts. docs/rivals.md has the same rules in the same order.
/// </summary>
public partial class NewAIController : AnimationControllerObserver
{
    public NewAISettings settings = new();

    /// <summary>What its whole team knows of the player.</summary>
    public PlayerModel PlayerModel = new();

    internal Memory Memory => field ??= new(Self);
    internal Plan Plan { get; } = new();

    /// <summary>The robot that it moves.</summary>
    internal AnimationController Self => field ??= Node.Own<AnimationController>();

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Player => Self.Rival;

    protected override void OnStep()
    {
        PlayerModel.Watch(Player);
        if (!Self.Fight.IsRunning && !Self.Fight.IsPaused)
        {
            Plan.Drop();
            Memory.NoticeBreak();
        }
        if (!Self.Fight.IsRunning || Self.Fight.QuickTime.IsActive || !Self.bIsReadyToAct || !Self.IsAlive || !Player.IsAlive)
            return;

        Plan.BusySeconds -= Clock.Game.Step;
        if (!IsLightBlowComing)         // one that has begun during a rest still lands
            Plan.RestSeconds -= Clock.Game.Step;
        if (Self.state == DashForward && Self.Marks.ExcessDistance < 0)
            Self.SetState(Stance, AnimationController.Blend);

        if (!IsResting && (Plan.BusySeconds <= 0 || IsGuarding))        // a guard always watches for a gap
            Decide();
    }


    // what it decides

    /// <summary>The table of docs/rivals.md: the first row that fits holds.</summary>
    protected virtual void Decide()
    {
        if (NextBlow != null)
            GoOnWithCombo();
        else if (IsGuarding)
            HoldGuard();
        else
            Answer(Memory.Take());
    }

    void Answer(Event last)
    {
        if (last is Event.Exposed or Event.Struck or Event.ComboLanded && WantsCover())
            CoverUp();
        else if (last == Event.Exposed)
            Guard();
        else if (last == Event.ShieldStruck)
            StrikeBack();
        else
            TakeInitiative();
    }

    /// <summary>Guards until the player's combo is over, or strikes back into a gap.</summary>
    void HoldGuard()
    {
        bool isStruck = HasGap && Memory.Take() == Event.GuardStruck;       // each gap is used once at most
        if (isStruck && (IsOutOfPatience || Happens(settings.StrikeBack)))
        {
            StrikeBack();
        }
        else if (Player.state.IsBlow())
        {
            Plan.BusySeconds = GuardSeconds;
            if (ShouldComeNearer)
                ComeNearer();
        }
        else if (Plan.BusySeconds <= 0)
        {
            Enter(Stance);
        }
    }

    /// <summary>The lower part of the table: nothing has to be answered.</summary>
    void TakeInitiative()
    {
        if (!IsPlayerStanding || Self.state == CounterBlock && IsAttacked)
            return;

        if (ShouldComeNearer)
            ComeNearer();
        else if (Plan.Next == Turn.Rest && IsNear)
            Rest();
        else if (Plan.Next != Turn.Rest && PlayerModel.HasRecovered && !IsLightBlowComing)
            Choose();
    }

    void Choose()
    {
        if (CanUseSpecial && Happens(settings.Special))
            UseSpecial();
        else if (IsAttacked && Happens(settings.Guard))
            Guard();
        else if (Plan.Next == Turn.Wait)
            Wait();
        else if (Happens(settings.Heavy))
            Begin(PickCombo([HP1, HP2, HP3], settings.HeavyBlows));
        else
            Begin(PickCombo([LP1, LP2, LP3, LP4], settings.LightBlows));
    }

    /// <summary>
    /// Goes on as long as the next blow reaches the player's robot. If the last one has met a guard, it may break the combo off
    /// for a special or a shield, but only once until it rests.
    /// </summary>
    void GoOnWithCombo()
    {
        if (Memory.Last == Event.ComboGuarded && !Memory.HasBrokenOff && Happens(settings.BreakOff))
        {
            Memory.HasBrokenOff = true;
            Plan.Combo.Clear();
            if (CanUseSpecial)
                UseSpecial();
            else
                RaiseShield();
        }
        else if (Self.Blow.Reaches(Plan.Combo[0]))
        {
            Strike();
        }
        else
        {
            Plan.Combo.Clear();
        }
    }

    bool WantsCover() => IsOutOfPatience || Happens(float.Lerp(settings.CoverUp.Hard, settings.CoverUp.Easy, Memory.Mercy.Share));

    /// <summary>Whether it guards the player's special, as it would a heavy blow.</summary>
    internal bool GuardsSpecial() => Happens(settings.Guard);

    /// <summary>The first blows of a combo; how many is random.</summary>
    static List<eCharacterState> PickCombo(eCharacterState[] whole, (int Min, int Max) blows)
    {
        float count = float.Lerp(blows.Min, blows.Max + 1f, FightChance.Random.Unit());
        return [.. whole.Take(Math.Max(1, (int)count))];
    }

    /// <summary>A combo from a guard or a shield. It has three blows, or fewer if these would cost too much health: the player cannot guard them.</summary>
    List<eCharacterState> PickCounter()
    {
        const float MostDamage = 0.35f;     // as a share of a robot's health
        List<eCharacterState> combo = Happens(settings.Heavy) ? [HP1, HP2, HP3] : [LP1, LP2, LP3];
        float most = MostDamage * Player.m_objHealthSystem.MaxHealth;
        while (combo.Count > 1 && combo.Sum(blow => Hit.Foresee(Player, blow)) > most)
            combo.RemoveAt(combo.Count - 1);
        return combo;
    }

    protected static bool Happens(float percent) => FightChance.Percent() < percent;
}
