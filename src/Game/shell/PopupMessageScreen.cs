namespace Clankdown.Game;

/// <summary>Base of plain panels that only appear and vanish. Each kind remembers where it was shown last.</summary>
public abstract class PopupMessageScreen : BaseScreen
{
    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        Dictionary<Type, (int Index, int SubIndex)> places = App.State<Data>().Places;
        places[GetType()] = (index != 0 ? index : GetIndex(), subIndex != 0 ? subIndex : GetSubIndex());
        base.ShowScreen(obj, index, subIndex);
    }

    public override string GetBackScreenName() => MenuScreenNames.NONE;
    public override int GetIndex() => App.State<Data>().Places.GetValueOrDefault(GetType()).Index;
    public override int GetSubIndex() => App.State<Data>().Places.GetValueOrDefault(GetType()).SubIndex;
    public override void BackButtonPressed() { }

    sealed class Data
    {
        public readonly Dictionary<Type, (int Index, int SubIndex)> Places = [];
    }
}
