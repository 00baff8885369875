namespace Clankdown.Tests;

[Collection(nameof(Alone))]
public sealed class ManyFightsTests : ArenaTest
{
    const int Megabyte = 1 << 20;

    static readonly string[] Arenas = ["garage_arena", "rooftop", "dojo"];

    /// <summary>A soak test that finds a memory leak: fights with blows, a special and a tag, one after the other. What they needed is gone with them.</summary>
    [Fact]
    public void Many_fights_in_a_row_leak_no_nodes_or_memory()
    {
        _ = DropDownNotification.Instance;      // a medal may need it in any of the fights
        (int Nodes, long Bytes) first = default, last = default;
        for (int i = 0; i < Amount.Of(sample: 8, full: 50); i++)
        {
            Fight(new TrialFight { Arena = Arenas[i % Arenas.Length], Buffs = [eBuffs.DOUBLE_THREAT] });
            FightOn();
            App.Load("Loading");
            Run(5);
            last = (CountNodes(App.Top), GC.GetTotalMemory(forceFullCollection: true));
            if (i == Arenas.Length - 1)         // what each of them needs stays in memory
                first = last;
        }
        Assert.Equal(first.Nodes, last.Nodes);
        Assert.InRange(last.Bytes, 0, first.Bytes + 2 * Megabyte);
    }

    void FightOn()
    {
        foreach (eCharacterState move in (eCharacterState[])[eCharacterState.LP1, eCharacterState.HP1, eCharacterState.HP3, eCharacterState.LP3])
        {
            Player.SetState(move, 0.05f);
            Run(60);
        }
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP1);
        Run(300);
        Press("player_2_btn");
        Run(60);
    }

    static int CountNodes(Node node) => 1 + node.Children.Sum(CountNodes);
}
