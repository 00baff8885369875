namespace Clankdown.Rules;

/// <summary>The states of a robot in the ring (see <see cref="AnimationController"/>). <see cref="StateGroups"/> says which ones belong together.</summary>
public enum eCharacterState
{
    None,

    // "Back" and "Chest" say how the robot lies on the floor
    GetUpBack,
    GetUpChest,

    /// <summary>Collapses where it stands, without health.</summary>
    FallDown,

    /// <summary>The last robot of a beaten team lies still.</summary>
    CorpseBack,
    CorpseChest,

    /// <summary>Comes into the ring.</summary>
    GetIn,

    /// <summary>Leaves the ring from the floor, knocked out.</summary>
    GetOutChest,
    GetOutBack,

    /// <summary>Leaves the ring by a tag.</summary>
    GetOut,

    // hit by a blow
    LP1Reaction,
    LP2Reaction,
    LP3Reaction,
    HP1Reaction,
    HP2Reaction,

    /// <summary>A blow has knocked it down.</summary>
    FallBackReaction,
    FallChestReaction,

    Stance,

    /// <summary>Cheers after the last knock-out.</summary>
    Win,

    /// <summary>Comes nearer to its rival.</summary>
    DashForward,

    // light and heavy blows, and specials; the game itself enters neither SP1Fail nor SP2Fail
    LP1,
    LP2,
    LP3,
    LP4,
    HP1,
    HP2,
    HP3,
    SP1,
    SP1Fail,
    SP2,
    SP2Fail,
    SP3,

    /// <summary>Guards.</summary>
    UpperBlock,

    /// <summary>Holds a shield, which strikes back. Only rivals have one.</summary>
    CounterBlock,

    /// <summary>A blow has met its guard.</summary>
    UpperBlockReaction,

    SP1Reaction,
    SP2Reaction,
    SP3Reaction,
    Last,
}
