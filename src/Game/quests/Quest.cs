namespace Clankdown.Game;

/// <summary>One task.</summary>
public sealed partial class Quest
{
    public int questId;

    /// <summary>Its term.</summary>
    public string TextId = "";

    public bool IsCompleted => false;
}
