namespace Clankdown.Game;

/// <summary>A wall of offers that pay gold.</summary>
public sealed class QNOfferwall
{
    /// <summary>Takes what the wall has paid: the currency's name, and how much.</summary>
    public static ref Action<string, float>? OnRewardRequestCallback => ref App.State<Data>().Paid;

    public static QNOfferwall Instance => Single<QNOfferwall>.It ??= new();

    public void Initialize(string androidKey = "", string iOSKey = "") { }

    sealed class Data
    {
        public Action<string, float>? Paid;
    }
}
