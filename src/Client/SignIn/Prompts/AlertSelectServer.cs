/*
 * Copies one row per configured server link into the list, and each row keeps its index in that
 * list. A choice hands the index to the caller first and then closes the popup.
 */
using Vyr.Engine;

namespace Vyr.SignIn;

/// <summary>Lists the servers, and goes once one is chosen.</summary>
[Window("GUI/Title/AlertSelectServer")]
public sealed class AlertSelectServer : Popup
{
    [Wired] private Template m_AlertSelectServerUnitPrefab = null!;
    [Wired] private SceneObject ServerListTrans = null!;

    public void SetData(Action<int> callBack)
    {
        // Without path settings or links the list stays empty.
        var links = Service<ServerOption>().PathSettingData?.ServerLinks ?? [];
        for (var i = 0; i < links.Length; i++)
            m_AlertSelectServerUnitPrefab.Copy<AlertSelectServerUnit>(ServerListTrans).SetData(UnitClick, links[i].HostName, i);

        void UnitClick(int index)
        {
            callBack(index);
            Close();
        }
    }
}
