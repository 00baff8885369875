using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Finds a team with a synergy; any other is put together in <see cref="EditTeamScreen"/>. For each robot of the team it lists the pairs with which that robot has a synergy.
/// The chosen pair goes into the other two slots. The team only changes when the player confirms it.
/// </summary>
public sealed class SynergyEditTeam : BaseScreen
{
    const float DescriptionDelay = 0.3f, Faint = 0.5f;
    const float PartnerScale = 0.8f, Chosen = 0.4f, MoveSeconds = 0.3f;
    const int DepthAboveShade = 190, DepthOfSlot = 78, DepthOfMove = 128;

    readonly Slot[] _slots = new Slot[PlayerGameData.TeamSize];

    /// <summary>The robots in the slots: at first the player's team.</summary>
    List<eRobotCardName> _team = [];

    /// <summary>The place of the robot whose pairs are listed.</summary>
    int _activeSlot;
    bool _isFilling;

    Node UseButton => field ??= m_Center["use_reset/use_button"];
    Node ResetButton => field ??= m_Center["use_reset/reset_button"];
    Node SynergyStore => field ??= m_Center["synergy_store_button"];
    Node Effect => field ??= m_Center["SlotTree/SynergySystem"];
    Node TransparentPanel => field ??= m_Center["TransparentPanel"];
    Node Sentient => field ??= m_BottomLeft["Panel"];
    Label SynergyInfo => field ??= m_Center.Find<Label>("Synergy/synergy_description");
    Label SentientText => field ??= Sentient.Find<Label>("sentient_text");
    Label SentientCentreText => field ??= TransparentPanel.Find<Label>("Panel_Sec_Ftue/sentient_centre_text");
    Label AgainstTeam => field ??= m_Center.Find<Label>("against_team");
    Grid Partners => field ??= Scroll.Node.Find<Grid>("Grid");
    ScrollView Scroll => field ??= m_Bottom.Find<ScrollView>("Panel/ScrollBg/ScrollViewContainer/ScrollView");

    /// <summary>Whether the player has never chosen a pair.</summary>
    static bool IsFirstVisit => !Explained.TeamEditor;

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Notices | MenuParts.Quests;

    public override void GetAllHandler()
    {
        for (int i = 0; i < PlayerGameData.TeamSize; i++)
        {
            Node slot = m_Center[$"SlotTree/slot_bg_{i + 1}"];
            _slots[i] = new(slot.Find<Panel>($"Panel_slot_{i + 1}"), slot[$"Panel_slot_{i + 1}/SlotGrid{i + 1}"], slot.Find<Toggle>($"synergy_toggle_{i + 1}"));
            int place = i;
            _slots[i].Button.Changed = toggle => OnChange(toggle, place);
        }
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        PopulateSlots();
        AchievementReports.TellSeen(Total.SynergyTeamsSeen);
    }

    public override void HideScreen()
    {
        m_MainMenuController.Bar.UpdateStoreBtnCTA(false);
        base.HideScreen();
    }

    /// <summary>Asks only if the player has put together a valid team.</summary>
    public override void BackButtonPressed()
    {
        bool isSameTeam = _team.TrueForAll(Saved.Game.m_PlayerRobotTeam.Contains);
        bool isOneMissing = _team.Exists(robot => !robot.IsOwned);
        if (isSameTeam || isOneMissing)
            Leave();
        else
            PopUpController.Ask("synergy_exit_popup_heading", Texts.Of("synergy_exit_popup_description"),
                new(Texts.Of("yes_text"), Agrees: true, Press: Leave),
                new(Texts.Of("no_text"), IsMain: true));
    }

    protected override void OnEnable() => Hear(Checkout.Bought, UseBought);

    void Leave()
    {
        m_MainMenuController.PopScreen();
        Statistics.Note("Synergy_Edit_Team", "Back");
    }

    /// <summary>Shows the current team, with a button below each robot that has synergies.</summary>
    void PopulateSlots()
    {
        HideButtons();
        EmptyGridAndSlots();
        EmptyScrollList();
        Effect.On = TransparentPanel.On = false;
        foreach (Node guide in (ReadOnlySpan<Node>)[Sentient["sentient"], TransparentPanel["Panel_Sec_Ftue/sentient_centre"]])
            guide.Own<Sprite>().Name = $"ai_portrait_{Career.Playing.Works}";

        _team = [.. Saved.Game.m_PlayerRobotTeam];
        bool hasSynergies = false;
        _isFilling = true;
        for (int i = 0; i < PlayerGameData.TeamSize; i++)
        {
            eRobotCardName robot = _team[i];
            Toggle toggle = _slots[i].Button;
            toggle.IsOn = false;
            toggle.Node.On = robot.Synergies.Count > 0;
            RobotCardHandler card = AddCard(robot, _slots[i].Place);
            if (toggle.Node.On)
                LetChoose(card, toggle);
            toggle.Node["synergy_normal_cta"].On = IsFirstVisit;
            hasSynergies |= toggle.Node.On;
            SetAlpha(i, 1);
        }
        _isFilling = false;

        ShowSentientAiMessage(hasSynergies ? "synergy_ftue_03" : "synergy_ftue_02");
        m_MainMenuController.Bar.UpdateStoreBtnCTA(!hasSynergies && IsFirstVisit);
        After(DescriptionDelay, UpdateSynergyDescription);
    }

    /// <summary>The robot itself can be pressed, too.</summary>
    static void LetChoose(RobotCardHandler card, Toggle toggle)
    {
        card.Node.Get<HitBox>()?.Enabled = true;
        card.Node.Get<Button>()?.Pressed = _ => toggle.IsOn = true;
    }

    void UpdateSynergyDescription()
    {
        ePassiveSkills synergy = _team.Synergy;
        Effect.On = synergy != ePassiveSkills.None;
        if (!Effect.On)
        {
            SynergyInfo.Text = Texts.Of("edit_team_synergy_text");
            return;
        }

        string name = Texts.Of($"{synergy}_text");
        string effect = Texts.Say(synergy.Term);
        SynergyInfo.Text = $"[b]{name}[/b]\n{effect}";
    }

    [Press("use_button")]
    void UseBtnClick()
    {
        ePassiveSkills synergy = _team.Synergy;
        if (_team.Exists(robot => !robot.IsOwned))
        {
            if (ShopData.Find(synergy) is { } pack)
                InAppPurchase.ShowProductPurchasePopup(pack);
            return;
        }

        bool isNew = !_team.TrueForAll(Saved.Game.m_PlayerRobotTeam.Contains);
        Saved.Game.TakeTeam(_team.ConvertAll(robot => robot.Card!));
        if (isNew)
            QuestTarget.RobotsEquipped.Send(_team[0], _team[1], _team[2]);
        Statistics.Note("Synergy_Edit_Team", "Equipped", synergy);
        m_MainMenuController.PopScreen();
    }

    [Press("reset_button")]
    void ResetBtnClick() => PopulateSlots();

    /// <summary>The missing robots were bought: the team can be used at once.</summary>
    void UseBought(ShopData.ShopItemData pack, ePurchaseType way)
    {
        if (pack.m_ProductCategory != eProductCategory.SYNERGY_PACK)
            return;

        Log.Debug("Purchased " + pack.m_ItemName);
        UseBtnClick();
        Statistics.Note("Synergy_Edit_Team", "Purchased", pack.m_ItemName);
    }

    void HideButtons()
    {
        foreach (Slot slot in _slots)
            slot.Button.Node.On = false;
        UseButton.On = ResetButton.On = SynergyStore.On = AgainstTeam.Node.On = false;
    }

    void EmptyGridAndSlots()
    {
        foreach (Slot slot in _slots)
            slot.Place.Clear();
    }

    void ShowSentientAiMessage(string term)
    {
        Sentient.On = true;
        SentientText.Term = term;
    }

    void SetAlpha(int place, float alpha) => _slots[place].Panel.Color = _slots[place].Panel.Color with { W = alpha };

    static RobotCardHandler AddCard(eRobotCardName robot, Node? place)
    {
        RobotCardHandler card = CardMaker.RobotCard(RobotFace.Partner(robot), place);
        card.Node.Get<HitBox>()?.Enabled = false;         // the button below takes the presses
        return card;
    }


    // the list of pairs, and the animation when one of them joins the team

    void OnChange(Toggle toggle, int place)
    {
        if (_isFilling || !toggle.IsOn)
            return;

        Sentient.On = false;
        _activeSlot = place;
        PopulateScrollList(_team[place]);
        Statistics.Note("Synergy_Edit_Team", "Synergize", _team[place]);
        SentientCentreText.Term = "synergy_ftue_04";
        After(0, ShowPairs);
    }

    void PopulateScrollList(eRobotCardName robot)
    {
        EmptyScrollList();
        foreach (ePassiveSkills synergy in robot.Synergies)
        {
            Node row = Content.MakePart("screens/parts/SynergyPartner", Partners.Node);
            row.Name = $"{synergy}";
            row.Find<Label>("Label").Term = $"{synergy}_text";
            eRobotCardName[] partners = [.. synergy.Info!.robotList.Where(partner => partner != robot)];
            for (int i = 0; i < partners.Length; i++)
                AddCard(partners[i], row.Search($"holder{i + 1}")).Node.Scale = new Vector3(PartnerScale);
            row.Find<Button>("robot_collider").Pressed = _ => OnSynergyPartnersClick(row, partners);
        }
        Partners.Reposition();
    }

    /// <summary>Makes the robots faint that a pair would replace. On the first visit, everything above the list darkens except the chosen robot, and the guide explains the list.</summary>
    void ShowPairs()
    {
        Scroll.ResetPosition();
        if (IsFirstVisit)
        {
            TransparentPanel.On = true;
            Effect.On = false;
        }
        for (int i = 0; i < PlayerGameData.TeamSize; i++)
        {
            SetAlpha(i, i == _activeSlot ? 1 : Faint);
            if (IsFirstVisit)
                _slots[i].Panel.Depth = DepthAboveShade;          // the other robots can still be chosen instead
        }
    }

    /// <summary>Moves the pair up into the two slots beside the chosen robot.</summary>
    void OnSynergyPartnersClick(Node row, eRobotCardName[] partners)
    {
        if (row.Own<Panel>().Color.W == Chosen)
            return;

        MenuSounds.Play(eSoundName.X5_sfx_card_assign);
        Effect.On = TransparentPanel.On = false;
        HideButtons();
        foreach (Panel panel in Partners.Node.Children.Select(other => other.Own<Panel>()))
            panel.Color = panel.Color with { W = panel.Node == row ? Chosen : 1 };

        int partner = 0;
        for (int i = 0; i < PlayerGameData.TeamSize; i++)
            if (i != _activeSlot)
            {
                _team[i] = partners[partner++];
                MoveUp(row[$"holder{partner}"], i);
            }
        After(MoveSeconds, AnimFinish);
        Explained.TeamEditor = true;
        Statistics.Note("Synergy_Edit_Team", "TeamSelected", row.Name);
    }

    void MoveUp(Node holder, int place)
    {
        Node slot = _slots[place].Place;
        slot.Clear();
        _slots[place].Panel.Depth = DepthOfMove;
        SetAlpha(place, 1);
        RobotCardHandler card = AddCard(_team[place], slot);
        TweenPosition move = card.Node.Add<TweenPosition>();
        move.From = holder.World;
        move.To = slot.World;
        move.World = true;
        move.Duration = MoveSeconds;
        card.Node.World = holder.World;
    }

    void AnimFinish()
    {
        UseButton.On = ResetButton.On = true;
        Sentient.On = false;
        TeamComparison.Show(AgainstTeam, _team);
        UpdateSynergyDescription();
        for (int i = 0; i < PlayerGameData.TeamSize; i++)
        {
            _slots[i].Panel.Depth = DepthOfSlot;
            SetAlpha(i, 1);
        }
    }

    void EmptyScrollList() => Partners.Node.Clear();

    /// <param name="Place">Where its card is.</param>
    /// <param name="Button">Lists the pairs for its robot.</param>
    sealed record Slot(Panel Panel, Node Place, Toggle Button);
}
