namespace Clankdown.Game;

/// <summary>Tells the analytics what happens in the challenges.</summary>
public static partial class ChallengesQNA
{
    public static void SendQNA(string eventName, string action1 = "", string action2 = "", string action3 = "", string action4 = "", string action5 = "") { }
}
