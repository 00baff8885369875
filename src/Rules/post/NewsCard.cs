namespace Clankdown.Rules;

/// <summary>A card of the city's news: a row of news.csv. Its button opens a page, or gives something to the player.</summary>
/// <param name="Page">The name of a layout; empty if it leads nowhere.</param>
/// <param name="Part">The page opens there: a tab or a robot.</param>
public sealed record NewsCard(string Id, Poster Picture, string Page = "", string Part = "", Gift? Gift = null)
{
    /// <summary>Older versions also counted editions.</summary>
    string Key => $"NewsCard_{Id}_1";

    public bool IsCollected => Prefs.GetBool(Key);

    /// <summary>Gives the player what the card promises, once.</summary>
    public bool Collect()
    {
        if (Gift is not { } gift || IsCollected)
            return false;

        gift.Give(eProcessType.FREE);
        Prefs.Set(Key, true);
        return true;
    }
}
