-- Starts the prologue for a new player, and the hand for everybody who has seen the prologue. Both are made for our own tables.

local Client = GameClient.Client
local Start = class("Tutorial.Start")

function Start:OnEvent()
    if Tutorial.isOff then
        return
    end
    if Client.Me.MyHerosCount == 0 and not Client.Script:GetValue(self, "Begun") and Tutorial.Prologue:HasCast() then
        -- Saved first, so that a player who quits during the prologue comes back to the choice of the hero.
        Client.Script:SetValue(self, "Begun", true)
        Tutorial.Prologue:Play()
    end
    if Client.Script:GetValue(self, "Begun") then
        Tutorial.Hand:Watch()
    end
end

Client.Script:RegisterTrigger(GameClient.EventEnum.System_EnterGame, Start)
