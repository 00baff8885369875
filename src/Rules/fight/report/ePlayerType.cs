namespace Clankdown.Rules;

/// <summary>The side of a robot in the ring.</summary>
public enum ePlayerType
{
    USER_ROBOT,
    OPPONENT_ROBOT,
}
