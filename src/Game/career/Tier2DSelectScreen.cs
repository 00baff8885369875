namespace Clankdown.Game;

/// <summary>The hint about the inbox: the guide explains it once, over the cards of the works.</summary>
public sealed class Tier2DSelectScreen : Component
{
    Node _inboxPopup = null!, _badge = null!;
    Label _count = null!;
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
        _inboxPopup = Node["NPC_CharacterPanel"];
        _badge = _inboxPopup["button_inbox"]["icon/badge"];
        _count = _badge.Find<Label>("qty");
        _inboxPopup.On = false;
        _cards = Node.Parent!.All<AnimateCards_1>(off: true).FirstOrDefault();
    }

    protected override void OnStep()
    {
        bool isDue = Explained.IsInboxDue && IsQuiet;
        bool appearsNow = isDue && !_inboxPopup.On;
        _inboxPopup.On = isDue;
        if (!appearsNow)
            return;

        Explained.IsInboxNew = false;
        int parcels = Inbox.Parcels.Count;
        _count.Text = $"{parcels}";
        _badge.On = parcels > 0;
    }

    [Press("button_inbox")]
    void OpenInboxRewardScreen()
    {
        Explained.IsInboxDue = Explained.IsInboxNew = false;
        MainMenuContoller.Instance?.PushScreen(MenuScreenNames.INBOX_REWARD_SCREEN);
    }
}
