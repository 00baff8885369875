namespace Clankdown.Rules;

/// <summary>What the player has chosen for the coming fight.</summary>
public sealed class Preparation
{
    const string BoostsKey = "OverclockedCards";

    /// <summary>Support cards that count double, until the player takes them out.</summary>
    public List<eSupportCardID> Boosts = [.. Prefs.GetText(BoostsKey).Split(',').Select(card => Strings.ParseEnum(eSupportCardID.None, card))
        .Where(card => card != eSupportCardID.None)];

    public static Preparation Instance => Single<Preparation>.It ??= new();

    public static void ClearInstance() => Single<Preparation>.It = null;

    public void Overclock(IEnumerable<eSupportCardID> cards)
    {
        Boosts = [.. cards];
        Prefs.Set(BoostsKey, string.Join(',', Boosts));
    }
}
