namespace Clankdown.Rules;

/// <summary>The city's news (content/services/news.json), on a page of their own and as a banner on the first one.</summary>
public static class News
{
    const string Path = "services/news.json", OtherGame = "MR_";

    /// <summary>The cards to show.</summary>
    public static List<NewsCard> Cards => App.State<Known>().Cards ??= [.. All.Where(card => card.canShow && !IsOtherGame(card))];

    /// <summary>Cards that advertise the makers' other games are shown elsewhere.</summary>
    public static IEnumerable<NewsCard> OtherGames => All.Where(IsOtherGame);

    public static int Unread => Cards.Count(card => card.isNew);

    static List<NewsCard> All => App.State<Known>().All ??= Read();

    /// <summary>Removes a card for good, because its gift has been collected.</summary>
    public static void Remove(NewsCard card)
    {
        card.canShow = false;
        App.State<Known>().Cards = null;
        SaveAsCollected(card);
    }

    internal static void SaveAsCollected(NewsCard card) => Prefs.Set(KeyOf(card), 1);

    /// <summary>A new version of a card has a gift of its own.</summary>
    static string KeyOf(NewsCard card) => $"NewsCard_{card.feedId}_{card.feedVersion}";

    static bool IsOtherGame(NewsCard card) => card.feedName.StartsWith(OtherGame, StringComparison.Ordinal);

    static List<NewsCard> Read()
    {
        List<NewsCard> cards = QNJsonHelper.Read<List<NewsCard>>("content/" + Path, ContentFolder.Shipped.Text(Path)) ?? [];
        foreach (NewsCard card in cards)
            card.canShow &= !Prefs.Has(KeyOf(card));
        return [.. cards.OrderBy(card => card.position)];
    }

    internal sealed class Known
    {
        public List<NewsCard>? All, Cards;
    }
}
