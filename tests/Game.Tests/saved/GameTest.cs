namespace Clankdown.Tests;

/// <summary>A game with a few small tables and a new player of its own, so that a change of balance breaks no rule.</summary>
public abstract class GameTest : EngineTest
{
    readonly string _tables;

    protected GameTest(int seed = 0) : base(seed)
    {
        _tables = Directory.CreateDirectory(Path.Combine(Host.Folder, "tables")).FullName;
        foreach ((string path, string text) in SmallTables.All)
            Write(path, text);
        Write("../cipher.json", Shipped.Text("cipher.json")!);
        Prepare();
        Prefs.Set("FTUEActive", 0);         // the player has learned it all
        HeardStatistics.Listen();
    }

    /// <summary>Replaces a table; whoever has read it already keeps the old one.</summary>
    protected void Table(string path, string text)
    {
        Write(path, text);
        new ContentFolder(_tables).StandIn();
    }

    /// <summary>Closes the game and opens it again on the same saves.</summary>
    protected void Restart(int seed = 0)
    {
        App = Boot.Restart(App, seed);
        Prepare();
    }

    void Prepare()
    {
        new ContentFolder(_tables).StandIn();
        NewPlayer.Prepare();
    }

    /// <summary>What a player can draw who closes the game and opens it again.</summary>
    protected IEnumerable<string> DrawAgainAndAgain(Func<string> draw)
    {
        HashSet<string> drawn = [];
        for (int seed = 1; seed <= 20; seed++)
        {
            Restart(seed);
            Start();
            drawn.Add(draw());
        }
        return drawn;
    }

    protected static PlayerGameData Start()
    {
        Course.Now.Resume();
        _ = Saved.Game.Robots;         // loads them, too
        return Saved.Game;
    }

    void Write(string path, string text)
    {
        string file = Path.Combine(_tables, "data", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
