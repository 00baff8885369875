namespace Clankdown.Game;

/// <summary>The hint about the inbox: the guide explains it once, over the cards of the works.</summary>
public sealed class Tier2DSelectScreen : Component
{
    Node m_InboxPopup = null!, m_badge = null!;
    Label m_qty = null!;
    AnimateCards_1? _cards;

    /// <summary>Whether the cards have arrived and no foreman is speaking.</summary>
    bool IsQuiet => _cards?.IsArriving != true && MainMenuContoller.Instance?.Screen<TierTauntScreen>().Node.On != true;

    public void ShowScreen()
    {
        if (Explained.IsInboxNew)
            Explained.IsInboxDue = true;
        Node.On = true;
    }

    public void HideScreen() => Node.On = false;

    protected override void OnCreate()
    {
        m_InboxPopup = Node["NPC_CharacterPanel"];
        m_badge = m_InboxPopup["button_inbox"]["icon/badge"];
        m_qty = m_badge.Find<Label>("qty");
        m_InboxPopup.On = false;
        _cards = Node.Parent!.All<AnimateCards_1>(off: true).FirstOrDefault();
    }

    protected override void OnStep()
    {
        bool isDue = Explained.IsInboxDue && IsQuiet;
        bool appearsNow = isDue && !m_InboxPopup.On;
        m_InboxPopup.On = isDue;
        if (!appearsNow)
            return;

        Explained.IsInboxNew = false;
        int parcels = Inbox.Parcels.Count;
        m_qty.Text = $"{parcels}";
        m_badge.On = parcels > 0;
    }

    [Press("button_inbox")]
    void OpenInboxRewardScreen()
    {
        Explained.IsInboxDue = Explained.IsInboxNew = false;
        MainMenuContoller.Instance?.ShowInboxRewardScreen();
    }
}
