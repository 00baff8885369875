namespace Clankdown.Game;

public partial class QuestTarget
{
    /// <summary>The part of the game in which an objective is met.</summary>
    public enum QuestType
    {
        None,
        Menu,
        Ingame,
    }
}
