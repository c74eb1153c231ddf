/*
 * Shows one server's name and turns a press of its button into a call with the index given to
 * SetData.
 */
using Vyr.Engine;

namespace Vyr.SignIn;

public sealed class AlertSelectServerUnit : Component
{
    [Wired] private Button m_ClickButton = null!;
    [Wired] private Text m_ServerName = null!;

    public void SetData(Action<int> callBack, string name, int index)
    {
        m_ServerName.Content = name;
        m_ClickButton.Clicked = () => callBack(index);
    }
}
