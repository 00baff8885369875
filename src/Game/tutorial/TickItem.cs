namespace Clankdown.Game;

/// <summary>A step of a task, with its tick.</summary>
sealed class TickItem
{
    readonly Label tickMsg;
    readonly Node tickBg;
    readonly TweenScale tick;

    public TickItem(Node node, int number)
    {
        Node = node;
        node.Name = $"tickItems{number}";
        tickMsg = node.Find<Label>("msg");
        tickBg = node["TickBg"];
        tick = node.Find<TweenScale>("Tick");
        node.On = false;
    }

    public Node Node { get; }

    public void StartIntro(string text)
    {
        tickMsg.Node.On = text != "";
        tickMsg.Text = text;
        ResetTick();
        tickBg.Replay();
    }

    /// <summary>Makes the tick pop up and settle.</summary>
    public void ShowTick()
    {
        tick.Finished = Settle;
        tick.Node.Replay();
    }

    public void ResetTick() => tick.Node.On = false;

    void Settle()
    {
        tick.Finished = null;
        tick.PlayReverse();
    }
}
