namespace Clankdown.Rules;

/// <summary>Who a new player begins with: three of the four first robots, at random.</summary>
sealed class FirstTeam
{
    public FirstTeam()
    {
        int away = FightChance.Random.Next(PlayerGameData.TeamSize);
        Robots = [.. PlayerGameData.robotAvaliableAtStart.Where((_, index) => index != away)];
    }

    public static FirstTeam Instance => App.State<FirstTeam>();

    public IReadOnlyList<eRobotCardName> Robots { get; set; }
}
