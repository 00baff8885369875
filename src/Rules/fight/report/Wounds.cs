namespace Clankdown.Rules;

/// <summary>What has cost the player's robots their health.</summary>
public sealed class Wounds
{
    const float Much = 0.15f;       // of all that was lost

    readonly Loss[] _all = new Loss[Enum.GetValues<Wound>().Length];

    Wound _last;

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

    /// <summary>
    /// Striking a guard, going on for too long and striking while the rival strikes are the same mistake: attacking a rival that is not open.
    /// Null unless several of them have cost much, and together the most.
    /// </summary>
    public (int Times, float Damage)? Hasty
    {
        get
        {
            Wound[] worst = [.. Worst];
            Wound[] hasty = [.. worst.Where(wound => wound is Wound.StruckGuard or Wound.WentOn or Wound.Swung)];
            float damage = hasty.Sum(wound => this[wound].Damage);
            return hasty.Length > 1 && damage > this[worst[0]].Damage ? (hasty.Sum(wound => this[wound].Times), damage) : null;
        }
    }

    /// <param name="wound">Null if a combo goes on: it has the same cause.</param>
    public void Add(Wound? wound, float damage)
    {
        Wound cause = wound ?? _last;
        if (cause != Wound.Time)        // passes in the middle of a combo, too
            _last = cause;
        Loss before = this[cause];
        int times = wound == null ? before.Times : before.Times + 1;
        _all[(int)cause] = new(times, before.Hits + 1, before.Damage + damage);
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

    /// <summary>Struck a guard, which struck back.</summary>
    StruckGuard,

    /// <summary>The same, after they had begun at the right moment: they went on for too long.</summary>
    WentOn,

    /// <summary>Were in the middle of a blow, or had just struck.</summary>
    Swung,

    Special,

    /// <summary>Nobody can defend against it.</summary>
    ThirdSpecial,

    /// <summary>Guarded: that costs a little, too.</summary>
    Guarded,

    /// <summary>Were in the ring, where a special rule costs health each second.</summary>
    Time,
}
