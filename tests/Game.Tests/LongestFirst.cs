using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Clankdown.Tests.LongestFirst", "Clankdown.Game.Tests")]

namespace Clankdown.Tests;

/// <summary>What takes longest begins first: else one of them runs on alone at the end, and all other processors wait for it.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] Longest =
    [
        nameof(MenuViewTests), nameof(ThousandFightsTests), nameof(InterruptionTests), nameof(MovesOnAllBodiesTests), nameof(PageTests),
        nameof(DrawnFightTests), nameof(SameFightTests), nameof(MutationTests), nameof(ShippedContentTests),
    ];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) =>
        collections.OrderByDescending(collection => Longest.Any(name => collection.DisplayName.EndsWith($".{name}", StringComparison.Ordinal)));
}
