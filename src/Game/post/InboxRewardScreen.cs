using System.Numerics;

namespace Clankdown.Game;

/// <summary>The inbox. Each parcel is opened by itself, or all at once; the contents fly to their counters.</summary>
public sealed class InboxRewardScreen : BaseScreen
{
    Vector3 _start;

    Node CollectAll => Node["TopRight/collect_button"];
    Node Nothing => Node["nothing"];
    RewardCounters Counters => field ??= new(Node["TopRight"]);
    Label Heading => Node.Find<Label>("heading");
    Grid Rows => Scroll.Node.Find<Grid>("Grid");
    ScrollView Scroll => Node.Find<ScrollView>("ScrollView");

    /// <summary>Whether a counter is counting up. Meanwhile the other buttons do nothing.</summary>
    public bool isAnimating { get; private set; }

    /// <summary>Holds the things that fly to the counter.</summary>
    public Node clone_holder => Node["clone_holder"];

    public override MenuParts Around => MenuParts.Nothing;

    protected override void OnCreate()
    {
        _start = Scroll.Node.Position;
        Node["button_plus"].On = false;
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        Explained.IsInboxDue = Explained.IsInboxNew = false;       // the player has found the inbox, so it needs no explanation
        Counters.Begin();
        isAnimating = false;
        RefreshList();
    }

    /// <summary>Adds a parcel's contents to their counter.</summary>
    internal void CountUp(eRewardTypes kind, int amount)
    {
        isAnimating = true;
        Counters.CountUp(kind, amount, finished: () => isAnimating = false);
    }

    internal Node CounterOf(eRewardTypes kind) => Counters[kind];

    public void RefreshList()
    {
        List<Parcel> parcels = Parcels.Waiting;
        Rows.Node.Clear();
        clone_holder.Clear();
        CollectAll.On = parcels.Count > 0;
        Nothing.On = parcels.Count == 0;
        string count = parcels.Count > 0 ? $"{parcels.Count}" : Texts.Of("no_text");
        Heading.Text = string.Format(Texts.Of("inbox_title"), count).ToUpperInvariant();
        for (int i = 0; i < parcels.Count; i++)
        {
            Node row = Content.MakePart("screens/parts/inbox_item", Rows.Node);
            row.Name = $"inbox_{i}";
            row.Add<InboxPanel>().SetInboxReference(this, parcels[i]);
        }
        Rows.Reposition();
        Scroll.SpringTo(_start);
    }

    /// <summary>Parcels that cannot be opened stay in the list.</summary>
    [Press("collect_button")]
    void CollectAllReward()
    {
        InboxPanel[] opened = [.. Rows.Node.All<InboxPanel>().Where(row => row.Parcel.Open())];
        foreach (var rows in opened.GroupBy(row => CounterOf(row.Kind)))
            Counters.CountUp(rows.First().Kind, rows.Sum(row => row.Amount));
        RefreshList();
    }

    [Press("button_back")] void BackButtonPress() => BackButtonPressed();
}
