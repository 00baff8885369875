/*
 * Keeps the wanted state of a spinner as two flags and a text, which Show, Hide and SetText change
 * only after Create; before that they just write a debug line.
 */
namespace Clankdown.Compatibility;

/// <summary>Whether a script wants a spinner.</summary>
public sealed class NativeIndicator
{
    public static NativeIndicator Instance => App.State<NativeIndicator>();

    public bool bIndicatorCreated { get; private set; }

    public bool bIndicatorShowing { get; private set; }

    /// <summary>The text beside it.</summary>
    public string Text { get; private set; } = "";

    public void Create()
    {
        bIndicatorCreated = true;
        // Calling Create again hides a spinner that was showing but keeps its text.
        bIndicatorShowing = false;
    }

    public void Show() => Turn(true, "show");

    public void Hide() => Turn(false, "hide");

    public void SetText(string text)
    {
        if (IsCreated("show"))
            Text = text;
    }

    void Turn(bool isShowing, string call)
    {
        if (IsCreated(call))
            bIndicatorShowing = isShowing;
    }

    /// <summary>
    /// Guards each change, so bIndicatorShowing can be true only after Create.
    /// </summary>
    bool IsCreated(string call)
    {
        if (!bIndicatorCreated)
            Log.Debug("Native Indicator Call Create before calling " + call);
        return bIndicatorCreated;
    }
}
