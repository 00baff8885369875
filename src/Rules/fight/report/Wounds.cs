namespace Clankdown.Rules;

/// <summary>What has cost the player's robots their health, for the advice after a defeat.</summary>
public sealed class Wounds
{
    const float Much = 0.15f;           // of all that was lost
    const float JustStruck = 0.5f;      // seconds

    readonly Loss[] _all = new Loss[Enum.GetValues<Wound>().Length];

    /// <summary>When the player's robot was last in the middle of a blow.</summary>
    double _lastStruck = double.NegativeInfinity;

    /// <summary>What it did when the rival's current combo began.</summary>
    Wound _mistake;

    public Loss this[Wound wound] => _all[(int)wound];

    /// <summary>What has cost much, the worst first. Guarded blows come last: they cost little by little, and nobody remembers them as the reason.</summary>
    public IEnumerable<Wound> Worst
    {
        get
        {
            float much = Much * _all.Sum(wound => wound.Damage);
            return Enum.GetValues<Wound>().Where(wound => this[wound].Hits > 0 && this[wound].Damage >= much)
                .OrderBy(wound => wound == Wound.Guarded).ThenByDescending(wound => this[wound].Damage);
        }
    }

    /// <param name="goesOn">Whether it is one more hit of the same combo.</param>
    public void Add(Wound wound, float damage, bool goesOn = false)
    {
        Loss before = this[wound];
        _all[(int)wound] = new(before.Times + (goesOn ? 0 : 1), before.Hits + 1, before.Damage + damage);
    }

    /// <summary>A step of the fight: what the player's robot is doing.</summary>
    internal void Watch(eCharacterState player)
    {
        if (player.IsBlow())
            _lastStruck = Clock.Game.Now;
    }

    /// <summary>Adds the rival's blows.</summary>
    internal void Hear(RingEvent news)
    {
        if (news.At != RingMoment.Landed || news.IsPlayers || !news.Move.IsBlow())
            return;

        if (news.HasMetGuard)
        {
            Add(Wound.Guarded, news.Damage);
            return;
        }
        bool goesOn = news.Met.IsHitReaction();
        if (!goesOn)
            _mistake = Clock.Game.Since(_lastStruck) < JustStruck ? Wound.Hasty : Wound.Stood;
        Add(_mistake, news.Damage, goesOn);
    }

    /// <summary>What a mistake has cost.</summary>
    /// <param name="Times">A combo counts once.</param>
    public readonly record struct Loss(int Times, int Hits, float Damage);
}

/// <summary>What the player's robots did when they lost health.</summary>
public enum Wound
{
    /// <summary>Neither guarded nor struck.</summary>
    Stood,

    /// <summary>Attacked a rival that was not open: its guard struck back, or its blow came first.</summary>
    Hasty,

    Special,

    /// <summary>Nobody can defend against it.</summary>
    ThirdSpecial,

    /// <summary>Guarded: that costs a little, too.</summary>
    Guarded,

    /// <summary>Were in the ring, where a special rule costs health each second.</summary>
    Time,
}
