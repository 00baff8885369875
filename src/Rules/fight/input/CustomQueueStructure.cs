namespace Clankdown.Game;

/// <summary>Moves that wait for the robot.</summary>
public sealed class CustomQueueStructure : TemplateQueue<CustomTreeStructure>
{
    public CustomQueueStructure(int limit) => Init(limit);

    public string GetQueueContents() => string.Concat(Waiting.Select(move => $"{move.SwipeDirection},"));
}
