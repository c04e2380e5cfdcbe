-- Finds controls for the hand. A way returns the control to tap next and what the little bell says about it, or nil to wait.

local Client, UI, UIType = GameClient.Client, GameUI.UI, GameUI.UIType
local Ways = class("Tutorial.Ways")

-- The dialogs that lessons open and lead out of again. The player closes all others without help.
local CLOSABLE = {
    [UIType.Dialog_CharacterLvUp] = true,
    [UIType.Dialog_HeroFuse] = true,
}

-- The menus that the hand never leads out of.
local FIGHTS = {
    [UIType.Menu_FightBoss] = true,
    [UIType.Menu_FightPrepare] = true,
    [UIType.Menu_TrialsPlay] = true,
    [UIType.Menu_GetHero] = true,
}

function Ways.Front()
    local dialog = UI.Dialog.CurrentDialog
    return dialog ~= UIType.None and dialog or UI.Dialog.CurrentMenu
end

function Ways.Screen()
    return UI.Dialog:GetBaseUI(Ways.Front())
end

-- A shown object of the screen in front, by its name.
function Ways.Find(name)
    return Ways.Screen().Object:Below(tostring(name))
end

-- The object of the first shown component of this type that passes the test.
function Ways.Cell(kind, test)
    for cell in each(Ways.Screen().Object:GetAllBelow(kind, false)) do
        if test(cell) then
            return cell.Object
        end
    end
    return nil
end

function Ways.Back()
    return Ways.Find("close") or Ways.Find("back")
end

-- Leads to an entry of the bottom bar.
function Ways.ToEntry(name, line)
    local front, bar = Ways.Front(), GameUI.BottomBoard.instance
    if UI.Dialog.CurrentDialog ~= UIType.None then
        return CLOSABLE[front] and Ways.Back() or nil
    elseif FIGHTS[front] then
        return nil
    elseif not isnull(bar) and bar.Object.ActiveInTree then
        return bar.Object:Below(name), line
    end
    return Ways.Back()
end

local CALLS = { "「历险」在这儿，走吧。", "歇够了？上路啦。", "路还长着呢，点「历险」。" }

function Ways.ToAdventure()
    return Ways.ToEntry("adventure", CALLS[Client.Campaign.ClearLevel % #CALLS + 1])
end

-- Leads to a building of the city.
function Ways.ToBuilding(name, line)
    if Ways.Front() ~= UIType.Dialog_MainMenu_Main then
        return Ways.ToEntry("home", "先回晓城。")
    end
    local city = GameUI.BackGroundMovement.instance
    return city.IsTweenPlayed and city.Object:Below(name) or nil, line
end

-- The object of the first shown component of this type below the root.
local function shown(root, kind)
    for entry in each(root:GetAllBelow(kind, false)) do
        return entry.Object
    end
end

-- Leads to the entry of this type, which is a building of the city or a button in its drawer. The third result is true at the entry.
function Ways.ToFeature(kind, line)
    local city = GameUI.BackGroundMovement.instance
    if Ways.Front() ~= UIType.Dialog_MainMenu_Main then
        return Ways.ToEntry("home", "先回晓城。")
    elseif not city.IsTweenPlayed then
        return nil
    end
    local entry = shown(city.Object, kind) or shown(Ways.Screen().Object, kind)
    if entry then
        return entry, line, true
    end
    return Ways.Find("more"), "在「更多」里面。"
end

-- Leads to the reward of the completed story task.
function Ways.ToReward()
    local front, line = Ways.Front(), "做到啦！把奖励收下吧。"
    if front == UIType.Dialog_AdventureWin then
        return Ways.Screen().goNextButton, line
    elseif front ~= UIType.Menu_AdventurePlay then
        return Ways.ToAdventure()
    elseif Client.Campaign:GetNowHookCampaign().IsKillBoss then
        return Ways.Find("fight"), line
    end
    return Ways.Find("story") or Ways.Find("fold"), line
end
