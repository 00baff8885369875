namespace Clankdown.Game;

/// <summary>A wall of offers that pay gold.</summary>
public sealed class QNOfferwall
{
    public static QNOfferwall Instance => Single<QNOfferwall>.It ??= new();

    public void Initialize(string androidKey = "", string iOSKey = "") { }
}
