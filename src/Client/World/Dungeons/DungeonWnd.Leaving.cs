/*
 * Ends a run in one of two ways that share one request. PlayClearAnim plays the show after the
 * last floor and then closes the run without a question, while the retreat button asks the player
 * first. Both go through Retreat, which stores the character and the records of the answer before
 * it calls its continuation, so the SetData that follows chooses the page from the new state.
 */
using System.Collections;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Sound;
using Vyr.Units;

namespace MapSpace;

// The two ends of a run: the last floor is won, or the player gives up.
public sealed partial class DungeonWnd
{
    private const uint RetreatedString = 9808;
    private const uint AskRetreatString = 9810;
    private const uint AskLastRetreatString = 9813;

    [Wired] private Button DungeonRetreatBtn = null!;
    [Wired] private SceneObject ClearAnimArea = null!;
    [Wired] private Template ClearCaption = null!;

    private IEnumerator PlayClearAnim(DungeonSetting dungeon)
    {
        if (Settings.Heros.Find(_character.SetHeroSettingId) is { } hero)
            GData.Instance.GetService<SoundManager>()?.PlayVoice(hero.GetHeroBattleWinVoice());
        var load = AssetLoader.LoadAsync<Template>($"GUI/Perform/Dungeon/{dungeon.ClearAnim}/DungeonClear_{dungeon.ClearAnim}");
        yield return load;
        yield return Wait.Seconds(PauseSeconds);
        // If the show can't be loaded, it is skipped and the run is closed all the same.
        if (load.GetAsset()?.Copy(ClearAnimArea) is { } show)
        {
            yield return Wait.Seconds(2.5f);
            var caption = ClearCaption.Copy(ClearAnimArea);
            yield return Wait.Seconds(1.5f);
            show.Destroy();
            caption.Destroy();
        }

        // The answer opens the lobby, with all that belongs to a visit.
        ShowDungeons();
        // Must be read before the request: the answer updates the character whose bits WasCleared
        // tests. Only a change from false to true shows the prize for the first clear.
        var wasCleared = dungeon.WasCleared();
        Retreat(dungeon, () =>
        {
            SetData();
            if (!wasCleared && dungeon.WasCleared() && dungeon.FirstBonus != 0)
                AlertRewardList.Show([new ItemData(Guid.Empty, dungeon.FirstBonus, 1)]);
        });
    }

    private void onClickRetreatBtn()
    {
        // No retreat while the hero walks or the closing show plays, as that show sends the same
        // request itself.
        if (!Lock && _dungeon is { } dungeon)
            AlertYesNo.Create(null, HasRunToday ? AskLastRetreatString : AskRetreatString,
                okFunc: () => Retreat(dungeon, () => AlertMessage.Create(RetreatedString, okFunc: SetDataIfOpen)));
    }

    private void SetDataIfOpen()
    {
        // The window may be gone by the time the player confirms the message.
        if (this.Alive())
            SetData();
    }

    private void Retreat(DungeonSetting dungeon, Action then) => Ask<M2C_RetreatDungeon>(() => _maps.RetreatDungeonData(dungeon.Id), answer =>
    {
        if (answer.UpdateCharacterData != null)
            _character.UpdateData(answer.UpdateCharacterData);
        KeepData(answer.Datas);
        then();
    });
}
