namespace Clankdown.Rules;

/// <summary>Whether a robot can still fight and, if not, how far its knock-out has come.</summary>
public enum RobotPhase
{
    Standing,

    /// <summary>It has no health left once all damage so far is counted, and falls as soon as it can. Until it is out, a skill may save it.</summary>
    Doomed,

    /// <summary>A blow has knocked it out: it falls in slow motion.</summary>
    Falling,

    /// <summary>It has left the ring for good or, as the last of its team, lies still.</summary>
    Out,
}
