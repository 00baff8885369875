using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Clankdown.Tests.LongestFirst", "Clankdown.Game.Tests")]

namespace Clankdown.Tests;

/// <summary>What takes longest begins first: else one of them runs on alone at the end, and all other processors wait for it.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] Longest =
    [
        nameof(ThousandFightsTests), nameof(MenuViewTests), nameof(MutationTests), nameof(SameFightTests), nameof(MovesOnAllBodiesTests), nameof(PageTests),
        nameof(InterruptionTests), nameof(ShippedContentTests), nameof(ShippedTasksTests), nameof(DrawnFightTests), nameof(RecipeTests), nameof(SpoiledContentTests),
        nameof(TutorialTests),
    ];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) => collections.OrderBy(collection =>
        Array.FindIndex(Longest, name => collection.DisplayName.EndsWith($".{name}", StringComparison.Ordinal)) is >= 0 and var place ? place : Longest.Length);
}
