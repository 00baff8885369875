namespace Clankdown.Game;

/// <summary>The spinner while the next scene is being loaded. The loading scene draws it.</summary>
public sealed class NativeIndicator
{
    public static NativeIndicator Instance => App.State<NativeIndicator>();

    public bool bIndicatorCreated { get; private set; }

    public bool bIndicatorShowing { get; private set; }

    /// <summary>The text beside it.</summary>
    public string Text { get; internal set; } = "";

    public void Create()
    {
        bIndicatorCreated = true;
        bIndicatorShowing = false;
    }

    public void Show() => Turn(true, "show");

    public void Hide() => Turn(false, "hide");

    void Turn(bool isShowing, string call)
    {
        if (IsCreated(call))
            bIndicatorShowing = isShowing;
    }

    internal bool IsCreated(string call)
    {
        if (!bIndicatorCreated)
            Log.Debug("Native Indicator Call Create before calling " + call);
        return bIndicatorCreated;
    }
}
