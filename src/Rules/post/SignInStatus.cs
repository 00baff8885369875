namespace Clankdown.Rules;

/// <summary>How the game service answers who wants to sign in.</summary>
public enum SignInStatus
{
    Success,
    InternalError,
    Canceled,
}
