namespace Clankdown.Game;

/// <summary>A page that offers one game.</summary>
public sealed class MoreGameUIItem : Component
{
    public void Init(StructGameInfo game)
    {
        Node.Find<NewsPicture>("banner").Show(game.m_Image);
        Node download = Node["download"];
        download.Own<Sprite>().Color = game.m_DownloadBtnColor;
        Label caption = download.Find<Label>("Label");
        caption.Say(game.m_DownloadBtnTxt);
        caption.Color = game.m_DownloadBtnTxtColor;
        download.Own<Button>().Pressed = _ => WebPage.Open(game.StoerURL);
    }
}
