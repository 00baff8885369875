namespace Clankdown.Rules;

/// <summary>What has cost the player's robots their health.</summary>
public sealed class Wounds
{
    const float Much = 0.15f;       // of all that was lost

    readonly Loss[] _all = new Loss[Enum.GetValues<Wound>().Length];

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
