using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Wren's hints over the menu. <see cref="FtueController"/> decides what is shown, and <see cref="MenuLesson"/> names the nodes.
/// There is a root for each chapter, below it the window's anchors, and there the lines, buttons and hands.
/// </summary>
public sealed class FtueMenu : Component
{
    Node?[] _checkPoint = [];
    Node[] _pointers = [];
    Node[] _storeHandTap = [];
    float _shift;

    Node Bg => field ??= Node["Center/transparentBg"];
    Node RobotBuyButtonAnim => field ??= Node["CHECKPOINT_1/BottomRight/CHECKPOINT_STATES_4/panel/gold_buy_button_anim"];
    Node ListPointer => field ??= Node["CTA/CHECKPOINT_1/TopLeft/CHECKPOINT_STATES_1"];
    TweenPosition HandCard => field ??= Node.Find<TweenPosition>("CHECKPOINT_2/Center/CHECKPOINT_ANIM_STATES_2_2_2/HandCard");
    Sprite BlankRobot => field ??= HandCard.Node.Own<Sprite>();

    /// <summary>Shows only this lesson's line.</summary>
    public void Begin(MenuLesson lesson)
    {
        Show(lesson.Id, lesson.Line, alone: true);
        if (lesson.Dimmed == Dimmed.Never)
            HideBG();
    }

    /// <summary>Shows a line or a control over the dimmed screen.</summary>
    /// <param name="alone">Whether to hide all else of the chapter.</param>
    public void Show(Lesson lesson, string part, bool alone)
    {
        Node? root = _checkPoint[(int)lesson.Chapter];
        HideAllBut(root);
        if (root == null)
            return;

        root.On = true;
        foreach (Node step in Below(root))
        {
            if (step.Name.Contains(part, StringComparison.Ordinal))
            {
                Bg.On = step.On = true;
                FtueController.Instance.Shown = part;
                step.All<TypeEffect>(off: true).FirstOrDefault()?.Enabled = true;
            }
            else if (alone)
            {
                step.On = false;
            }
        }
    }

    /// <summary>Covers the screen of works with an evening scene at the beginning of the tutorial.</summary>
    public void BeginEvening()
    {
        Node evening = Node["CHECKPOINT_0/Evening"];
        evening.Parent!.On = evening.Children.First().On = true;
    }

    public void HideMenuFtue() => HideAllBut(null);

    /// <summary>Hides whatever points at the page.</summary>
    public void HideMenuFtueCTA()
    {
        foreach (Node pointer in _pointers)
            pointer.On = false;
    }

    /// <summary>Removes the dimming, so that the menu can be used again.</summary>
    public void HideBG() => Bg.On = false;

    /// <summary>Shows a hand that drags the robot which has just been bought.</summary>
    public void SetHandCard(Vector3 from, Vector3 to)
    {
        PlayerGameData saved = PlayerGameData.Instance;
        BlankRobot.Name = $"{saved.OwnedRobotCardNameList.Except(saved.m_PlayerRobotTeam).First()}";
        HandCard.From = from;
        HandCard.To = to;
        HandCard.Node.Replay();
    }

    public void SetHandAnimationPosition(int hand, Vector3 place) => _storeHandTap[hand].World = place;

    /// <summary>Shows hands that tap at these positions in turn.</summary>
    public void TapAt(Vector3[] places)
    {
        for (int hand = 0; hand < places.Length; hand++)
            SetHandAnimationPosition(hand, places[hand]);
        AnimateStoreHand();
    }

    /// <summary>Starts the first of the hands in the shop. The others follow by themselves.</summary>
    public void AnimateStoreHand()
    {
        Node hands = _storeHandTap[0].Parent!;
        hands.Parent!.On = true;
        hands.Own<StoreHand>().Show(0);
    }

    public void ShowRobotBuyButtonAnim() => RobotBuyButtonAnim.On = true;
    public void HideRobotBuyButtonAnim() => RobotBuyButtonAnim.On = false;

    /// <summary>Moves the left and right anchors inward in very wide windows, like those of the screens below.</summary>
    public void UpdateIphoneX()
    {
        float shift = BaseScreen.NotchShift;
        foreach (Anchor anchor in Node.All<Anchor>(off: true).ToArray())
            anchor.Offset -= Vector2.UnitX * (anchor.Side.X * (shift - _shift));
        _shift = shift;
    }

    protected override void OnCreate()
    {
        UpdateIphoneX();
        FTUE_CHECKPOINT[] chapters = [.. Enum.GetValues<FTUE_CHECKPOINT>()];
        _checkPoint = [.. chapters.Select(chapter => Node.Find($"{chapter}"))];
        _pointers = [.. Node["CTA"].Children.SelectMany(Below)];
        _storeHandTap = [.. Enumerable.Range(0, 3).Select(i => Node[$"CHECKPOINT_1/Left/CHECKPOINT_STATES_2/StoreHand/HandAnim{i}"])];
        foreach (Button button in Node.All<Button>(off: true))
            button.IsNext = true;
        foreach (Node hidden in (Node[])[HandCard.Node, .. _storeHandTap])
            hidden.On = false;
        foreach (Node step in _checkPoint.OfType<Node>().SelectMany(Below))
            step.On = false;
        HideMenuFtue();
    }

    /// <summary>Keeps two pointers at their buttons, whose positions depend on the window, and hides the dragging hand while the player drags a card.</summary>
    protected override void OnStep()
    {
        if (HandCard.Enabled)
            HandCard.Node.On = !UIDragDropItemCard.isBusy;
        Node? list = QuestMenuController.Instance?.Node.Search("QuestButtonImage");
        list?.Get<Button>()?.IsNext = Course.IsAt(Lesson.OpenQuests);
        Follow(ListPointer, list);
        PointAtPrice();
    }

    /// <param name="kept">Stays on, so that its entrance animation does not start again.</param>
    void HideAllBut(Node? kept)
    {
        foreach (Node? root in _checkPoint)
            if (root != kept)
                root?.On = false;
        HideBG();
        HideMenuFtueCTA();
    }

    /// <summary>Points at the price while it is visible.</summary>
    void PointAtPrice()
    {
        if (!RobotBuyButtonAnim.Parent!.Active || MainMenuContoller.Instance?.Screen<ShowCaseScreen>() is not { } showcase)
            return;

        if (showcase.ShowsPrice && !PopUpController.Instance.bIsOnScreen)
            ShowRobotBuyButtonAnim();
        else
            HideRobotBuyButtonAnim();
        Follow(RobotBuyButtonAnim, showcase.Node.Search("2_gold_buy"));
    }

    static void Follow(Node pointer, Node? button)
    {
        if (pointer.Active && button?.All<HitBox>().FirstOrDefault() is { } box)
            pointer.World = new(box.Middle, 0);
    }

    [Press("Fightbutton")]
    void FtueFightButtonPressed()
    {
        if (!Entry.CanPayLadder)
            return;

        ChosenFight fight = Career.MakeFight(Career.Playing);
        MenuLesson.Did(Lesson.FirstFight);
        SceneChange.ToFight(fight);
    }

    [Press("button_store")]
    void FtueShopButtonPressed() => MenuLesson.Did(Lesson.GoToShop);

    [Press("EditButton")]
    void FtueEditButtonPressed() => MenuLesson.Did(Lesson.OpenTeam);

    [Press("button_back")]
    void FtueEditBackButtonPressed() => MainMenuContoller.Instance?.BackButtonPressed();

    static IEnumerable<Node> Below(Node root) => root.Children.SelectMany(side => side.Children);
}
