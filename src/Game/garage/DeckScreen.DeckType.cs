namespace Clankdown.Game;

public partial class DeckScreen
{
    /// <summary>The tabs of the collection.</summary>
    public enum DeckType
    {
        deckRobots,
        deckSupportCard,
        deckSynergyTeam,
        deckSellCard,
        deckBuffCard,
    }
}
