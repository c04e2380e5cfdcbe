-- Runs once in each runtime, before the scripts that the server sends.

-- The player signs out. Replaced methods are given back by the game itself; scripts add here what else they want to put right.
local releases = {}

function OnRelease(action)
    releases[#releases + 1] = action
end

function ReleaseHotfix()
    for i = #releases, 1, -1 do
        releases[i]()
    end
    releases = {}
end
