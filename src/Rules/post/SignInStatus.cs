namespace Clankdown.Rules;

/// <summary>How the game service answers a player who signs in.</summary>
public enum SignInStatus
{
    Success,
    InternalError,
    Canceled,
}
