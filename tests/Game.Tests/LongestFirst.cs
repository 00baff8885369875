using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Clankdown.Tests.LongestFirst", "Clankdown.Game.Tests")]

namespace Clankdown.Tests;

/// <summary>What takes longest begins first: else one of them runs on alone at the end, and all other processors wait for it.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] Longest =
    [
        nameof(ThousandFightsTests), nameof(ShippedContentTests), nameof(MenuViewTests), nameof(SameFightTests), nameof(MutationTests), nameof(MovesOnAllBodiesTests),
        nameof(InterruptionTests), nameof(ProgramTests), nameof(PageTests), nameof(ShippedTasksTests), nameof(DesignTableTests), nameof(SmartSystemTests),
        nameof(ClosedGameTests),
    ];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) => collections.OrderBy(collection =>
        Array.FindIndex(Longest, name => collection.DisplayName.EndsWith($".{name}", StringComparison.Ordinal)) is >= 0 and var place ? place : Longest.Length);
}
