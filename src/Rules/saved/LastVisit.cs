namespace Clankdown.Rules;

/// <summary>What the title shows of the saved game, which is loaded only after it: the team, and how many works have their light back.</summary>
public sealed class LastVisit
{
    readonly string[] _fields = Prefs.GetText(PlayerGameData.Key).Split(SavedRecord.Separator);

    public static LastVisit Instance => App.State<LastVisit>();

    /// <summary>The team that a new player will get, if none is saved yet.</summary>
    public IReadOnlyList<eRobotCardName> Team
    {
        get
        {
            List<eRobotCardName> team = [];
            foreach (string robot in Field(PlayerGameData.TeamField).Split(','))
                if (SavedRecord.Member<eRobotCardName>(robot) is { } name && name != eRobotCardName.none && !team.Contains(name))
                    team.Add(name);
            return team.Count == Garage.TeamSize ? team : FirstTeam.Instance.Robots;
        }
    }

    /// <summary>The last works whose foreman is beaten, counted from 0; below 0: none.</summary>
    public int LastWorksWon => int.TryParse(Field(PlayerGameData.LastWonField), out int works) ? works : -1;

    string Field(int field) => field < _fields.Length ? _fields[field] : "";
}

/// <summary>Who a new player begins with. It is drawn before the game is created: the same three already stand in the title.</summary>
sealed class FirstTeam
{
    public FirstTeam()
    {
        int away = FightChance.Random.Next(Garage.TeamSize);
        Robots = [.. PlayerGameData.robotAvaliableAtStart.Where((_, index) => index != away)];
    }

    public static FirstTeam Instance => App.State<FirstTeam>();

    public IReadOnlyList<eRobotCardName> Robots { get; set; }
}
