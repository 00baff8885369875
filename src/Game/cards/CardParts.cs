namespace Clankdown.Game;

/// <summary>Finds the parts of a card by name; some templates lack a few.</summary>
static class CardParts
{
    public static T? Part<T>(this Node? card, string name) where T : class => card?.Search(name)?.Get<T>();
}
