namespace Clankdown.Game;

/// <summary>The hint about the inbox: the guide explains it once, over the cards of the works.</summary>
public sealed class Tier2DSelectScreen : Component
{
    AnimateCards_1? _cards;

    Node InboxPopup => Node["NPC_CharacterPanel"];
    Label Badge => InboxPopup.Find<Label>("qty");

    /// <summary>Whether the cards have arrived and no foreman is speaking.</summary>
    bool IsQuiet => _cards?.IsArriving != true && !Node.Enclosing<MainMenuContoller>().Screen<TierTauntScreen>().bTauntActive;

    public void ShowScreen()
    {
        if (Explained.IsInboxNew)
            Explained.IsInboxDue = true;
        Node.On = true;
    }

    public void HideScreen() => Node.On = false;

    protected override void OnCreate()
    {
        InboxPopup.On = false;
        _cards = Node.Parent!.All<AnimateCards_1>(off: true).FirstOrDefault();
    }

    protected override void OnStep()
    {
        bool isDue = Explained.IsInboxDue && IsQuiet;
        bool appearsNow = isDue && !InboxPopup.On;
        InboxPopup.On = isDue;
        if (!appearsNow)
            return;

        Explained.IsInboxNew = false;
        Badge.ShowCount(Parcels.Waiting.Count);
    }

    [Press("button_inbox")]
    void OpenInboxRewardScreen()
    {
        Explained.IsInboxDue = Explained.IsInboxNew = false;
        MainMenuContoller.Open<InboxRewardScreen>();
    }
}
