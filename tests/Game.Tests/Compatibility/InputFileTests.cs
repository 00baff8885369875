/*
 * Compares the older input files with the tables in code, for the tree of swipes and for the quick
 * events, and checks what happens to a broken tree in the player's folder. Trees and events are
 * turned into lines of text, so that order and values are compared together.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class InputFileTests : EngineTest
{
    public InputFileTests() => PackagedContent.Of(Shipped).StandIn();

    [Fact]
    public void The_files_of_input_say_the_same_as_the_tables()
    {
        string[] moves = [.. Moves(CustomTreeStructure.Combos())];
        // Two empty lists would be equal too, so this makes sure that something is compared.
        Assert.NotEmpty(moves);
        Assert.Equal(moves, Moves(InputTreeLoader.Load("default")));

        QTEAnalyser events = new();
        // Copied before ReadFile, which fills the same collection anew.
        string[] tables = [.. events.m_QTECollectoin.Values.Select(Event)];
        Assert.NotEmpty(tables);
        events.ReadFile();
        Assert.Equal(tables, events.m_QTECollectoin.Values.Select(Event));

        // Lists each move before the moves that follow it. The root has no line of its own and
        // shows only as the parent of the first moves.
        static IEnumerable<string> Moves(CustomTreeStructure node) => (node.m_childrenList ?? []).SelectMany(it => Moves(it).Prepend(
            string.Join(' ', it.m_parent!.ActionType, it.name, it.SwipeDirection, it.ActionType, it.m_pushTime, it.m_upperTimeRange, it.BloclInputTime, it.IsHighPriority, it.QTevent)));

        static string Event(QTEStructure it) =>
            string.Join(' ', it.m_QTEKey, it.m_swipeDirection, it.m_lifeTime, it.m_progressValue, it.m_depletionStatus, it.m_depletionRate, it.m_timeToInit, it.m_action, it.m_curveType);
    }

    /// <summary>
    /// The first text is sound XML without an Action, the second breaks off and is told with its
    /// line.
    /// </summary>
    [Theory]
    [InlineData("<root><None><Swipe>None</Swipe></None></root>", "None has no Action")]
    [InlineData("<root><None>", "xml:1:")]
    public void A_broken_tree_of_the_players_own_gives_way_to_the_shipped_one(string text, string mistake)
    {
        string folder = Path.Combine(Host.Folder, "Brimvale3/SwipeInput/InputData");
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "bubbles.xml"), text);
        ExpectedErrors.Add(mistake);
        CustomTreeStructure tree = InputTreeLoader.Load("bubbles");
        // A tap leading to LP1 shows that a usable tree was loaded in place of the broken one.
        Assert.True(tree.AddInputToBuffer(SwipeDirection.Tap));
        Assert.Equal(eCharacterState.LP1, tree.CurrentNode.ActionType);
        Assert.Contains(Host.Errors, error => error.Contains(mistake));
    }
}
