namespace Clankdown.Rules;

/// <summary>The advice of the loading screen, by its subject. The number is that of its text, <c>tip_text_…</c>; all other numbers are gossip.</summary>
public enum Tip
{
    Help = 1,
    WholeCombo = 3,
    RivalsSpecial = 4,          // the first fight after the tutorial is the first in which rivals use specials
    GreenFloor = 5,
    Arrow = 7,
    Meter = 9,
    MissedSwing = 11,
    Promotion = 13,
    Synergy = 15,
    TagInTime = 17,
    Bench = 19,
    Batteries = 21,
    Levels = 23,
    LostFightsPay = 25,
    SpecialUpgrade = 27,
    LightOrHeavy = 29,
    RaisedGuard = 31,
    CutShort = 32,
    FallenRival = 33,
}
