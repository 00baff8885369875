namespace Clankdown.Game;

/// <summary>Whose robot it is.</summary>
public enum ePlayerType
{
    USER_ROBOT,
    OPPONENT_ROBOT,
}
