namespace Clankdown.Game;

/// <content>The machine.</content>
public static partial class Util
{
    public static bool IsEditor() => false;
}
