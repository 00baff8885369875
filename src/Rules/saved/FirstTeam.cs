namespace Clankdown.Rules;

/// <summary>Who a new player begins with. It is drawn before the game is created: the same three already stand in the title.</summary>
sealed class FirstTeam
{
    readonly eRobotCardName[] _robots;

    public FirstTeam()
    {
        int away = FightChance.Random.Next(Garage.TeamSize);
        _robots = [.. PlayerGameData.robotAvaliableAtStart.Where((_, index) => index != away)];
    }

    public static IReadOnlyList<eRobotCardName> Drawn => App.State<FirstTeam>()._robots;
}
