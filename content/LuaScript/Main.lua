-- Runs once in each runtime, before the scripts that the server sends.

-- Callbacks for sign-out. The game restores replaced methods itself; scripts add any other clean-up here.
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
