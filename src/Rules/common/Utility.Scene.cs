namespace Clankdown.Rules;

/// <content>Operations on a node and everything below it.</content>
public static partial class Utility
{
    /// <summary>Keeps the bones of a robot in their rest pose while a clip plays, except for the pelvis.</summary>
    public static void ClearPositionCurveRecursively(Node node, string path, Clip clip)
    {
        foreach (Node child in node.Children)
            if (child.Name.Contains("Robot", StringComparison.Ordinal))
                ClearPositionCurveRecursively(child, path.Length == 0 ? child.Name : $"{path}/{child.Name}", clip);

        if (path != "Robot")
            clip.KeepPosition(path);
    }
}
