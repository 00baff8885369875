namespace Clankdown.Rules;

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
