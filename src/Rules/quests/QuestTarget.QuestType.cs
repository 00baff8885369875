namespace Clankdown.Game;

public partial class QuestTarget
{
    /// <summary>Where an objective is met.</summary>
    public enum QuestType
    {
        None,
        Menu,
        Ingame,
    }
}
