namespace Clankdown.Game;

/// <summary>Shows the running quick-time event.</summary>
public sealed partial class QTEManager : Component
{
    public static ref QTEManager? Instance => ref Single<QTEManager>.It;

    public void ShowQTE(string key, eQTEType type) { }
    public void HideQTE() { }
    public void PlayLp4MissAnimation() { }
    public void PlaySucessTextAnimation(eCharacterState state) { }
}
