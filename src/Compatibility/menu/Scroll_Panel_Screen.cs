namespace Clankdown.Compatibility;

/// <summary>A panel that slides out and back.</summary>
public sealed class Scroll_Panel_Screen : PopupMessageScreen, IScreen
{
    TranslateItem? m_objScrollPanelTranslate;

    public override void GetAllHandler() => m_objScrollPanelTranslate = Node.All<TranslateItem>(off: true).FirstOrDefault();

    public void InvokeScrollPanelOUTTransition() => m_objScrollPanelTranslate?.InvokeFwdTransition();
    public void InvokeScrollPanelINTransition() => m_objScrollPanelTranslate?.InvokeBkTransition();
    public void ResetToHomePosition() => m_objScrollPanelTranslate?.ResetToHomePosition();
}
