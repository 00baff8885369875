namespace Clankdown.Rules;

/// <summary>The city's news, on a page of their own and as a banner on the first one.</summary>
public static class News
{
    /// <summary>Those to show: a card with a gift goes once that is collected.</summary>
    public static List<NewsCard> Cards => [.. All.Where(card => !card.IsCollected)];

    public static int Unread => Cards.Count(card => card.Gift != null);

    public static List<NewsCard> All => App.State<Paper>().Cards;

    sealed class Paper
    {
        public readonly List<NewsCard> Cards = [];

        public Paper()
        {
            foreach (Row row in Table.Rows("news"))
            {
                Gift gift = default;
                bool isPaying = row["type"] != "";
                if (row.Text("id", out string id) & row.Text("art", out string art) & row.Text("colour", out string colour) & (!isPaying || Gift.Read(row, out gift)))
                    Cards.Add(new(id, new(art, colour, $"ui_news_{id}_title", $"ui_news_{id}_text", row["card"], row["rival"]), row["page"], row["part"], isPaying ? gift : null));
            }
        }
    }
}
